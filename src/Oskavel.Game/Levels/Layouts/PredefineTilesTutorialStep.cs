using System.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Flow.Cameras;
using Oskavel.Game.Tutorial;
using Oskavel.Game.Tutorial.Overlays;

namespace Oskavel.Game.Levels.Layouts;

/// <summary>Explains the pale tiles of a decoration, which wake when the land reaches them.</summary>
public sealed class PredefineTilesTutorialStep : TutorialStep
{
    private const float PauseBetweenMessages = 0.3f;
    private const float HoleSize = 0.45f;
    [Peer] private LandInView _landInView = null!;

    private IEnumerable<HexCoord> SleepingTiles =>
        _gridBehaviour.GameHexes.Where(static entry => entry.Value.HexState.Value == HexStates.Disable).Select(static entry => entry.Key);

    public override bool CanStartStep() => IsPlaying && SleepingTiles.Any();

    protected override void OnInitializeStep() => StartOn(_gameManager.GameState);

    protected override void OnStepStarted()
    {
        base.OnStepStarted();
        Vector3 place = FindNearestVillage();
        _landInView.ShowPlace(HexCoordExt.GridPosFromWorld(place));
        Explain("tutorial_decoration_asleep", then: () => After(PauseBetweenMessages, () => Explain("tutorial_decoration_wake", CompleteStep)));

        void Explain(string code, Action then)
        {
            Highlight(OverWorld(place), HoleSize);
            Say(code, TextBoxPosition.Down, then);
        }
    }

    /// <summary>The middle of the nearest sleeping tile and those beside it.</summary>
    private Vector3 FindNearestVillage()
    {
        HexCoord nearest = SleepingTiles.MinBy(hex => (hex.WorldPosition() - _gameManager.FocusPosition.Value).LengthSquared());
        Vector3[] village = [.. SleepingTiles.Where(hex => HexCoord.Distance(hex, nearest) <= 1).Select(static hex => hex.WorldPosition())];
        return village.Aggregate(Vector3.Add) / village.Length;
    }
}
