using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using R3;

namespace Oskavel.Game.Features.Boosters.Views;

/// <summary>Keeps at most one of its toggles checked. A tap on the checked one leaves it checked.</summary>
public sealed class ExtendedToggleGroup : Component
{
    private readonly CompositeDisposable _registrations = new();
    private Toggle? _checked;

    public void Register(Toggle toggle) => toggle.Changed.Subscribe(_ =>
    {
        _checked?.SetSilently(false);
        _checked = toggle;
        toggle.SetSilently(true);
    }).AddTo(_registrations);

    /// <summary>Releases all toggles.</summary>
    public void Clear()
    {
        _registrations.Clear();
        _checked = null;
    }

    protected override void OnDestroy() => _registrations.Dispose();
}
