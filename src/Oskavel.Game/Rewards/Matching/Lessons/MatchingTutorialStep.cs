using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Generation.Hand;
using Oskavel.Game.Tutorial;
using Oskavel.Game.Tutorial.Overlays;

namespace Oskavel.Game.Rewards.Matching.Lessons;

/// <summary>What the lessons about matching rewards have in common.</summary>
public abstract class MatchingTutorialStep : TutorialStep
{
    /// <summary>The matching sides of a placement that a lesson leads the player to.</summary>
    protected const int GuidedSides = 2;

    [Peer] protected MatchingRewardManager _matchingRewardManager = null!;
    [Peer] protected TilesHand _tilesHand = null!;

    protected MatchingRewardManagerConfig Config => _matchingRewardManager.Config;

    protected static bool IsMatchingTile(HexCoverData? tile) => tile?.TileType == CoverRarityTypes.MatchingReward;

    /// <summary>Points out the hand's current tile, with a message that can't be dismissed at once.</summary>
    protected void ExplainCurrentTile(string text, Action then)
    {
        HighlightCurrentTile(0.2f);
        GetTextBox().Show(text, TextBoxPosition.Down, then, hideOnClickDelay: 1.5f);
    }

    /// <summary>Leaves the player only the first slot that faces a cover on two sides or more, and looks at it.</summary>
    /// <returns>Null if there is no such slot. Then all slots stay, or the player could not go on.</returns>
    protected BoundHex? OfferOnlySlotFacing(CoverTypes cover)
    {
        BoundHex? target = _gridBehaviour.BoundHexes.Values.FirstOrDefault(slot =>
            Enumerable.Range(0, 6).Count(side => slot.GetCover(side, out CoverTypes faced) && faced == cover) >= GuidedSides);
        if (target != null)
        {
            SetUiElements(false);
            target.SetBoundOverrideState(BoundHex.States.Active);
        }

        _gameManager.SetFocusPosition((target?.GridPos ?? HexCoord.Zero).WorldPosition());
        return target;
    }
}
