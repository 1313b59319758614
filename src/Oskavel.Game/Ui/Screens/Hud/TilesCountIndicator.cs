using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Flow.Game;
using R3;

namespace Oskavel.Game.Ui.Screens.Hud;

/// <summary>How many tiles are left, where the player sees the next ones; hidden when only a few are left.</summary>
public sealed class TilesCountIndicator : SessionFollower
{
    public required SceneObject VisualRoot { get; init; }

    public required Label CountLabel { get; init; }

    public int HideBelow { get; init; } = 3;

    protected override void Follow(Session? session) =>
        session?.GetResourceReactiveProperty(SessionResourceTypes.Tiles).Subscribe(count =>
        {
            CountLabel.Text = $"{count}";
            VisualRoot.SetActive(count >= HideBelow);
        }).AddTo(_sessionCompositeDisposable);
}
