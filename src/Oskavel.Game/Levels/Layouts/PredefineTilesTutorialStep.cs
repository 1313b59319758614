using System.Numerics;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Tutorial;
using Oskavel.Game.Tutorial.Overlays;

namespace Oskavel.Game.Levels.Layouts;

/// <summary>Explains the pale tiles of a decoration, which wake when the land reaches them.</summary>
public sealed class PredefineTilesTutorialStep : TutorialStep
{
    private const float PauseBetweenMessages = 0.3f;
    private const float HoleSize = 0.45f;

    private GameHex? NearestSleepingTile => _gridBehaviour.GameHexes
        .Select(entry => entry.Value)
        .Where(tile => tile.HexState.Value == HexStates.Disable)
        .MinBy(tile => (tile.GridPos.WorldPosition() - _gameManager.FocusPosition.Value).LengthSquared());

    public override bool CanStartStep() => IsPlaying && NearestSleepingTile != null;

    protected override void OnInitializeStep() => StartOn(_gameManager.GameState);

    protected override void OnStepStarted()
    {
        base.OnStepStarted();
        Vector3 place = NearestSleepingTile!.GridPos.WorldPosition();
        _gameManager.SetFocusPosition(Vector3.Lerp(_gameManager.FocusPosition.Value, place, 0.5f));
        Explain("tutorial_decoration_asleep", then: () => After(PauseBetweenMessages, () => Explain("tutorial_decoration_wake", CompleteStep)));

        void Explain(string code, Action then)
        {
            Highlight(OverWorld(place), HoleSize);
            Say(code, TextBoxPosition.Down, then);
        }
    }
}
