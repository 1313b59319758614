using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using R3;

namespace Oskavel.Game.Features.Talents.Views;

/// <summary>A badge with the number of perks whose next level the player can buy now. It is hidden at 0.</summary>
public sealed class NotifyOnPerkAvailable : Component
{
    private IDisposable? _changes;

    public required Label Text { get; init; }

    public required SceneObject VisualRoot { get; init; }

    protected override void OnEnable()
    {
        PerkManager perks = Runtime.Current.World.Require<PerkManager>();
        _changes = perks.OnAvailabilityChangedAsObservable().Subscribe(_ =>
        {
            int count = perks.CanBeUpgradedCount();
            Text.Text = $"{count}";
            VisualRoot.SetActive(count > 0);
        });
    }

    protected override void OnDisable() => _changes?.Dispose();
}
