using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Flow.Game;
using R3;

namespace Oskavel.Game.Ui.Screens.Hud;

/// <summary>How many tiles are left. The last few are seen in the hand, so it goes then.</summary>
public sealed class TilesCountIndicator : SessionFollower
{
    public required Label CountText { get; init; }

    public required SceneObject VisualRoot { get; init; }

    public int HideBelow { get; init; } = 3;

    protected override void Follow(Session? session) =>
        session?.GetResourceReactiveProperty(SessionResourceTypes.Tiles).Subscribe(count =>
        {
            CountText.Text = $"{count}";
            VisualRoot.SetActive(count >= HideBelow);
        }).AddTo(_sessionCompositeDisposable);
}
