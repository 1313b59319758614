/*
 * Keeps one subscription for each activated area goal and a marker only while that goal is lit and
 * has an area. Activation leads to FollowIndication, whose callback stores a world position and
 * adds the target; the pointers then read that position. Forget undoes all of this when a goal is
 * deactivated or this object is disposed.
 */
using System.Numerics;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Ui.Framework.Targets;
using R3;

namespace Oskavel.Game.Levels.Goals.Views;

/// <summary>Marks the area of an area goal while it is lit.</summary>
public sealed class GoalsTargetsUiLogic(GoalsManager goalsManager) : TargetsUiLogic<AreaCoverTypeGoal>
{
    private readonly Dictionary<BaseGoal, IDisposable> _subscriptions = [];
    private readonly Dictionary<BaseGoal, Vector3> _worldPositions = [];

    /// <summary>The centre of the tile nearest to the middle of all, the first of equals; the origin if there is no tile.</summary>
    public static Vector3 GetClosestToCenterWorldPos(IReadOnlyCollection<HexCoord> coords)
    {
        if (coords.Count == 0)
            return Vector3.Zero;

        Vector3 center = HexCoordExt.MiddleOf(coords);
        // The middle may lie between tiles or in a gap of the area, so the marker goes to a real
        // tile. Squared distances give the same order as distances.
        return coords.Select(static hex => hex.WorldPosition()).MinBy(place => Vector3.DistanceSquared(place, center));
    }

    public override void Dispose()
    {
        // Forget removes entries from this dictionary, so the loop walks a copy of the keys.
        foreach (BaseGoal goal in _subscriptions.Keys.ToArray())
            Forget(goal);
        base.Dispose();
    }

    protected override void FollowTargets()
    {
        goalsManager.OnBeforeGoalActivated.Subscribe(FollowIndication).AddTo(_compositeDisposable);
        goalsManager.OnAfterGoalDeactivated.Subscribe(Forget).AddTo(_compositeDisposable);
    }

    protected override TargetPointerBase[] CreatePointers(AreaCoverTypeGoal target) =>
        [Create<AreaGoalTargetPointerOnScreen>(pointer => pointer.Init(target, _worldPositions[target]))];

    protected override Vector3? GetWorldPos(AreaCoverTypeGoal target) => _worldPositions[target];

    private void FollowIndication(BaseGoal activated)
    {
        if (activated is not AreaCoverTypeGoal goal)
            return;

        _subscriptions[goal] = goal.FieldIndicationActive.Subscribe(isLit =>
        {
            // Takes the old marker away first, so that a new signal places it by the area as it is
            // now.
            Remove(goal);
            if (!isLit || goal.GetBiggestArea().Count == 0)
                return;

            // Must come before Add, because CreatePointers and GetWorldPos look the goal up here
            // and would throw without an entry.
            _worldPositions[goal] = GetClosestToCenterWorldPos(goal.GetBiggestArea());
            Add(goal);
        });
    }

    private void Forget(BaseGoal goal)
    {
        // Goals of other kinds were never entered and leave here, which keeps the cast below
        // valid; a second call for the same goal also does nothing.
        if (!_subscriptions.Remove(goal, out IDisposable? subscription))
            return;

        subscription.Dispose();
        Remove((AreaCoverTypeGoal)goal);
        _worldPositions.Remove(goal);
    }
}
