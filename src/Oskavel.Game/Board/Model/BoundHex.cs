using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Core.Numbers;
using Oskavel.Game.Generation;
using Oskavel.Game.Generation.Hand;
using R3;

namespace Oskavel.Game.Board.Model;

/// <summary>A free place on the board. It tells whether, and how well, the current tile can go there.</summary>
/// <remarks>
/// A large board has hundreds of slots, so a placement doesn't call each of them: state, life time and charge are computed
/// when they are read.
/// </remarks>
public sealed class BoundHex : GridHexBase
{
    private const int FullCharge = 499_999;

    private readonly EventStream<States> _onStateChanged = new();
    private TileCoverScheme _coverScheme = new();
    private byte _coverMask;
    private TilesHand? _tilesHand;
    private States _overrideState;
    private int _lifeTime;
    private int _charge;
    private int _placementsCounted;

    public enum States
    {
        /// <summary>Not computed yet. As an override it means no override.</summary>
        None = 0,

        /// <summary>Can't take the current tile.</summary>
        Disabled = 1,

        Active = 2,

        /// <summary>The current tile is just what is asked for here.</summary>
        ActivePlus = 3,

        /// <summary>The place on an empty board at which a level begins.</summary>
        Bouncing = 4,
    }

    /// <summary>The tiles that were placed on the board since it is there.</summary>
    public int LifeTime => _lifeTime + Board.Placements - _placementsCounted;

    /// <summary>Grows with its age and the tiles around it.</summary>
    public int Charge
    {
        get
        {
            CatchUpWithPlacements();
            return _charge;
        }
    }

    /// <summary>The covers that neighbours show towards it, by side of the board. See <see cref="GetCover"/> for which still hold.</summary>
    public TileCoverScheme CoverScheme => _coverScheme;

    public States State => Shown(GetState(Board.CurrentGameHex.Value.Alive(), _tilesHand?.GetCurrentTile()));

    /// <summary>What it would show if no tile were being placed: the player may tap it to move that tile there.</summary>
    public States StateWithoutPendingTile => Shown(GetState(isPlacing: false, _tilesHand?.GetCurrentTile()));

    /// <summary>
    /// Publishes the state whenever the slot may have to look different, even if it is unchanged. A slot that is neither the
    /// start slot nor under a grid user publishes nothing when a tile is put down or confirmed.
    /// </summary>
    public Observable<States> OnStateChanged() => _onStateChanged;

    public override GridHexTypes GetGriHexType() => GridHexTypes.Bound;

    public void Init(HexCoord hexCoord, GridBehaviour gridBeh, TilesHand tilesHand, int lifeTime, int charge)
    {
        Init(hexCoord, gridBeh);
        _tilesHand = tilesHand;
        _lifeTime = lifeTime;
        _charge = charge;
        _placementsCounted = gridBeh.Placements;
        gridBeh.OnGridUsersUpdatedAsObservable().Subscribe(_ => HandleState()).AddTo(_disposables);
        HandleState();
    }

    /// <summary>Publishes <see cref="State"/>.</summary>
    public void HandleState() => _onStateChanged.Raise(State);

    public void SetCover(int side, CoverTypes cover) => _coverScheme[side] = cover;

    /// <summary>Whether a tile lies at a side.</summary>
    public void SetCoverMask(int side, bool isPresent) =>
        _coverMask = (byte)MathExt.SetBit(_coverMask, MathExt.NormalizeCycledIndex(side, 6), isPresent);

    /// <summary>The cover that a neighbour shows towards it; false where no tile lies.</summary>
    public bool GetCover(int side, out CoverTypes cover)
    {
        bool isPresent = MathExt.IsBitSet(_coverMask, MathExt.NormalizeCycledIndex(side, 6));
        cover = isPresent ? _coverScheme[side] : CoverTypes.None;
        return isPresent;
    }

    /// <summary>Forces a state, until <see cref="States.None"/> is set.</summary>
    public void SetBoundOverrideState(States state)
    {
        _overrideState = state;
        HandleState();
    }

    /// <summary>Adds life time and charge for the placements since the last call. Its neighbours must have been the same for all.</summary>
    internal void CatchUpWithPlacements()
    {
        int lifeTime = LifeTime;
        if (lifeTime == _lifeTime)
            return;

        int neighbours = Board.GetGameNeighborsCount(GridPos);
        if (neighbours >= Board.Config.ScoreMultMinNeighbors)
        {
            for (int age = _lifeTime + 1; age <= lifeTime && _charge <= FullCharge; age++)
                _charge += neighbours * age;
        }

        _lifeTime = lifeTime;
        _placementsCounted = Board.Placements;
    }

    protected override void OnDestroy()
    {
        _onStateChanged.Dispose();
        base.OnDestroy();
    }

    private States Shown(States state) => _overrideState != States.None ? _overrideState : state;

    private States GetState(bool isPlacing, HexCoverData? handTile)
    {
        if (!isPlacing && GridPos == Board.StartGridPosition && Board.GameHexes.Count == 0)
            return States.Bouncing;
        if (Board.GetGridUser(GridPos) is not { } user)
            return isPlacing ? States.Disabled : States.Active;
        if (handTile == null)
            return States.Active;
        if (handTile.IsSpecial || isPlacing)
            return States.Disabled;

        CoverTypes wanted = user.GetCoverTypeInWorldPos(GridPos);
        if (wanted is CoverTypes.None or CoverTypes.Any)
            return States.Active;
        return handTile.HasCompatibleCoverType(wanted) ? States.ActivePlus : States.Disabled;
    }
}
