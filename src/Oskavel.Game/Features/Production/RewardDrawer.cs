/*
 * Mirrors the session's dictionary of connection rewards as pooled models, one per edge. Each new
 * session first clears the old models and subscriptions, then subscribes to additions, removals
 * and clearing. The map from edge to model links these handlers: Show fills it, and Hide uses it
 * to find the model to give back.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Pools;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Ui.Framework;
using R3;

namespace Oskavel.Game.Features.Production;

/// <summary>Shows on each edge of the tile that is being placed what it would earn there.</summary>
public sealed class RewardDrawer : ManagerBase<RewardDrawerConfig>
{
    // Models are built lying flat; this tilts them towards the camera.
    private static readonly Quaternion InitRotation = Rotations.Euler(-45, 0, 0);

    private readonly OrderedMap<TriEdge, ConnectionRewardVisual> _rewards = new();
    private readonly CompositeDisposable _sessionCompositeDisposable = new();
    [Peer] private UIManager _uiManager = null!;

    public void ClearAllRewards()
    {
        // Models go back to the pool before the map is emptied, since the map holds the references
        // needed to return them.
        foreach ((_, ConnectionRewardVisual visual) in _rewards)
            visual.ReturnToPool();
        _rewards.Clear();
    }

    /// <summary>How a new model stands, so that it turns in step with those that are there.</summary>
    public Quaternion GetInitRotation() => _rewards.Values.FirstOrDefault()?.GetResourceCurRotation() ?? InitRotation;

    protected override void OnWake()
    {
        base.OnWake();
        Runtime.Current.World.Require<GameManager>().Session.Subscribe(FollowSession).AddTo(_compositeDisposable);
    }

    protected override void OnDestroy()
    {
        _sessionCompositeDisposable.Dispose();
        base.OnDestroy();
    }

    private void FollowSession(Session? session)
    {
        ClearAllRewards();
        // Clear ends the previous session's subscriptions but leaves the container usable for the
        // next ones; Dispose, as in OnDestroy, would not. Both cleanups come before the null
        // check, so leaving a session also removes its models.
        _sessionCompositeDisposable.Clear();
        if (session == null)
            return;

        session.CurConnectionRewardDict.Added.Subscribe(edge => Show(edge.Key, edge.Value)).AddTo(_sessionCompositeDisposable);
        session.CurConnectionRewardDict.Removed.Subscribe(edge => Hide(edge.Key)).AddTo(_sessionCompositeDisposable);
        session.CurConnectionRewardDict.Cleared.Subscribe(_ => ClearAllRewards()).AddTo(_sessionCompositeDisposable);
    }

    private void Show(TriEdge edge, HexConnectionRewardData? reward)
    {
        if (reward == null)
            return;

        ITemplate<ConnectionRewardVisual> template = _uiManager.Config.GetUISetType() == UISetTypes.Contemporary
            ? Config.ConnectionRewardPrefabContemporary
            : Config.ConnectionRewardVisualPrefab;
        HexConnection connection = reward.HexConnection;
        ConnectionRewardVisual visual =
            Pool.Instance.CreateObject(template, Object, connection.WorldPos, connection.LookRotation)!;
        // The rotation is read before this model enters the map, so it comes from a model already
        // shown, or is the -45 degree tilt when there is none.
        visual.Init(reward.RewardCount, reward.SessionResourceType, GetInitRotation());
        _rewards.TryAdd(edge, visual);
    }

    private void Hide(TriEdge edge)
    {
        // An edge whose reward was null never got a model, so its removal can find nothing here.
        if (!_rewards.TryGetValue(edge, out ConnectionRewardVisual? visual))
            return;

        _rewards.Remove(edge);
        visual.ReturnToPool();
    }
}
