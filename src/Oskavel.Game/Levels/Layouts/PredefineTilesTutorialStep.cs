using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Tutorial;
using Oskavel.Game.Tutorial.Overlays;

namespace Oskavel.Game.Levels.Layouts;

/// <summary>Explains the pale tiles of a decoration, which wake when the land reaches them, on a village.</summary>
public sealed class PredefineTilesTutorialStep : TutorialStep
{
    /// <summary>The sleeping tiles with houses, except those on which something lies to be collected.</summary>
    private IEnumerable<HexCoord> SleepingVillages => _gridBehaviour.GameHexes
        .Where(static entry => entry.Value is { HexState.Value: HexStates.Disable, HexCoverData: { HexSuppliesData: null } tile }
            && tile.GetCoverTypes().Contains(CoverTypes.Town))
        .Select(static entry => entry.Key);

    public override bool CanStartStep() => IsPlaying && SleepingVillages.Any();

    protected override void OnInitializeStep() => StartOn(_gameManager.GameState);

    protected override void OnStepStarted()
    {
        base.OnStepStarted();
        HexCoord[] village = FindNearestVillage();
        BringIntoView(HexCoordExt.GridPosFromWorld(HexCoordExt.MiddleOf(village)));
        Explain("tutorial_decoration_asleep", then: () => After(MessagePause, () => Explain("tutorial_decoration_wake", CompleteStep)));

        void Explain(string code, Action then)
        {
            Highlight(village);
            Say(code, TextBoxPosition.Bottom, then); // Higher up it would cover another village.
        }
    }

    /// <summary>The nearest one and those beside it.</summary>
    private HexCoord[] FindNearestVillage()
    {
        HexCoord nearest = SleepingVillages.MinBy(hex => (hex.WorldPosition() - _gameManager.FocusPosition.Value).LengthSquared());
        return [.. SleepingVillages.Where(hex => HexCoord.Distance(hex, nearest) <= 1)];
    }
}
