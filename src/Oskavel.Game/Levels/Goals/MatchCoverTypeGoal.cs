/*
 * Counts matched sides of one cover, with a delay between earning and counting. While a tile is
 * pending, the session's reward dictionary drives markers over the sides that would count. When it
 * is placed, SendPoints launches one flying point for each counting side, and Land adds each to
 * the progress on arrival. Between the two, _flyingResources holds what is earned but not yet
 * shown, and both the save and the check for enough points include it. Activate must run first, as
 * it sets the session and controller that the rest use.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Numbers;
using Oskavel.Game.Core.Pools;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Levels.Goals.Views;
using Oskavel.Game.Ui.Framework.MovingPoints;
using Oskavel.Game.Ui.Screens.Hud;
using R3;

namespace Oskavel.Game.Levels.Goals;

/// <summary>Match so many sides of one cover. Each sends a point to the goal's item, and counts when that lands.</summary>
public sealed class MatchCoverTypeGoal : BaseCoverGoal
{
    /// <summary>
    /// The icon starts as the hidden cover; the callback in SendPoints gives each point its real
    /// picture.
    /// </summary>
    private static readonly ITemplate<Component> MovingPointPrefab = NodeTemplate.Of("Cover point", static node =>
    {
        node.SizeDelta = new Vector2(46);
        return node.Add(new CoverTypeIcon { Image = node.AddIcon("cover_hidden", 46) });
    });

    private readonly MatchCoverTypeGoalConfig _config = ConfigAssets.Get<MatchCoverTypeGoalConfig>();
    /// <summary>
    /// The markers now on the board, by the side that each stands on; no amounts are kept here.
    /// </summary>
    private readonly OrderedMap<TriEdge, CoverMarker> _rewards = new();
    private Session _session = null!;
    private MovingPointsController _movingPointsController = null!;
    /// <summary>
    /// Points sent but not landed: SendPoints raises it, Land lowers it.
    /// </summary>
    private int _flyingResources;

    /// <summary>Where the points fly; null without a HUD.</summary>
    public GoalItemUI? GoalItemUI { get; set; }

    public override void Activate(Session session)
    {
        World world = Runtime.Current.World;
        (_session, _movingPointsController) = (session, world.Require<MovingPointsController>());
        var board = world.Require<GridBehaviour>();
        board.OnGameHexPlacedAsObservable().Subscribe(_ => SendPoints()).AddTo(_compositeDisposable);
        session.CurConnectionRewardDict.Added.Subscribe(edge => ShowMarker(edge.Key, edge.Value, board.Object)).AddTo(_compositeDisposable);
        session.CurConnectionRewardDict.Removed.Subscribe(edge => HideMarker(edge.Key)).AddTo(_compositeDisposable);
        session.CurConnectionRewardDict.Cleared.Subscribe(_ => HideMarkers()).AddTo(_compositeDisposable);
        UpdateCompletion();
    }

    /// <summary>
    /// Markers are borrowed from the pool, so they are given back here rather than left on the
    /// board.
    /// </summary>
    public override void Deactivate()
    {
        HideMarkers();
        base.Deactivate();
    }

    /// <summary>
    /// The position and the neighbour play no part: a matched side of this cover is enough.
    /// </summary>
    public override bool CanContributeIn(CoverTypes coverType, HexCoord gridPos, GameHex neighborHex, bool matched) =>
        matched && coverType == CoverType;

    public override string[] GetTooltipArguments(string coverSprite, string coverName) => [$"{TargetProgress}", coverSprite, coverName];

    /// <summary>The sides of the pending tile that count, once each whatever they pay.</summary>
    public IEnumerable<HexConnection> GetCountingConnections(Session session) =>
        (session.ConnectionRewardCalculator.CalculateConnectionsReward() ?? [])
            .Where(reward => reward.RewardCount > 0 && reward.HexConnection.ConnectionType == CoverType)
            .Select(reward => reward.HexConnection);

    /// <summary>
    /// Points in flight count as earned, so a save made meanwhile keeps them: 5 landed and 2 flying
    /// are saved as 7.
    /// </summary>
    protected override int GetCurrentProgressForSave() => CurrentProgress.Value + _flyingResources;

    private static Vector3 CenterOf(HexConnection connection) =>
        TriGridLayout.One.GetTriangleCenterPosition(connection.MyTriCell.TriGridPos).ConvertToVector3();

    private void SendPoints()
    {
        // Checked once per tile, not per side: with a target of 10 and 9 earned, a tile with three
        // counting sides still sends three.
        if (GetCurrentProgressForSave() >= TargetProgress)
            return; // Enough are on their way, and the level waits for each that is sent.

        // Without a live item the points fly to the controller's own target, so that they still
        // land and count.
        SceneObject target = GoalItemUI.Alive() ? GoalItemUI.GetItemTransform() : _movingPointsController.MovingPointsTargetRect;
        foreach (HexConnection connection in GetCountingConnections(_session))
        {
            // Raised before the point exists, so that Land finds it already counted.
            _flyingResources++;
            SetInProcess(true);
            _movingPointsController.CreateMovingPoints(
                MovingPointPrefab, amount: 1, CenterOf(connection), target.Position, Land,
                point => point.Require<CoverTypeIcon>().SetCoverType(_session.Biome.Value, CoverType, hide: false, isGrayscale: false),
                collectAllAction: null, pointsCount: 1);
        }
    }

    private void Land(int amount)
    {
        // Lowered before the progress rises, so that whatever reacts to the new progress doesn't
        // see the point twice: 5 + 2 becomes 6 + 1, not 6 + 2.
        _flyingResources -= amount;
        SetProgress(CurrentProgress.Value + amount);
        SetInProcess(_flyingResources > 0);
    }

    private void ShowMarker(TriEdge edge, HexConnectionRewardData? reward, SceneObject parent)
    {
        // A null reward has no cover to compare and is left out by the same test. A side that
        // already has a marker keeps it, since a second would replace the first in the map and
        // leave it unreturned.
        if (IsComplete.Value || reward?.HexConnection.ConnectionType != CoverType || _rewards.ContainsKey(edge))
            return;

        Vector3 place = CenterOf(reward.HexConnection) with { Y = _config.FieldObjectVerticalOffset };
        CoverMarker marker = _rewards[edge] = Pool.Instance.CreateObject(CoverMarker.Template, parent, place, Quaternion.Identity)!;
        marker.Show(_session.Biome.Value, CoverType);
    }

    private void HideMarker(TriEdge edge)
    {
        // Sides of other covers never got a marker, yet their removal is reported here too.
        if (!_rewards.TryGetValue(edge, out CoverMarker? marker))
            return;

        _rewards.Remove(edge);
        if (marker.Alive())
            marker.ReturnToPool();
    }

    private void HideMarkers()
    {
        // The keys are copied because HideMarker removes entries from the map being walked.
        foreach (TriEdge edge in _rewards.Keys.ToArray())
            HideMarker(edge);
    }
}
