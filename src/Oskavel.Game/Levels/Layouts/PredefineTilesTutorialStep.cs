using Oskavel.Game.Board.Model;
using Oskavel.Game.Tutorial;
using Oskavel.Game.Tutorial.Overlays;

namespace Oskavel.Game.Levels.Layouts;

/// <summary>Explains the pale tiles of a decoration, which wake when the land reaches them.</summary>
public sealed class PredefineTilesTutorialStep : TutorialStep
{
    private const float PauseBetweenMessages = 0.3f;
    private const float HoleSize = 0.3f;

    private GameHex? NearestSleepingTile => _gridBehaviour.GameHexes
        .Select(entry => entry.Value)
        .Where(tile => tile.HexState.Value == HexStates.Disable)
        .MinBy(tile => (tile.GridPos.WorldPosition() - _gameManager.FocusPosition.Value).LengthSquared());

    public override bool CanStartStep() => IsPlaying && NearestSleepingTile != null;

    protected override void OnInitializeStep() => StartOn(_gameManager.GameState);

    protected override void OnStepStarted()
    {
        base.OnStepStarted();
        Highlight(OverWorld(NearestSleepingTile!.GridPos.WorldPosition()), HoleSize);
        Say("tutorial_decoration_asleep", TextBoxPosition.Down, then: () =>
            After(PauseBetweenMessages, () => Say("tutorial_decoration_wake", TextBoxPosition.Down, then: CompleteStep)));
    }
}
