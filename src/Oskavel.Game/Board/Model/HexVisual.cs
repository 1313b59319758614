using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Tweens;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Core.Pools;
using Oskavel.Game.Generation;
using R3;

namespace Oskavel.Game.Board.Model;

/// <summary>
/// Draws the covers of a hex's tile, and what marks the tile. Everything that it shows is rented from the pool, and rented
/// anew whenever the tile changes.
/// </summary>
public partial class HexVisual : HexVisualBase
{
    private readonly List<Cover> _covers = [];
    private CoverWaveIndicator? _waveIndicator;
    private PoolableObject? _rotationBlock;
    private Tween? _levelUp;
    private bool _isVisible = true;

    public required HexBase Hex { get; init; }

    /// <summary>The parent of all that belongs to the tile.</summary>
    public required SceneObject CoversRoot { get; init; }

    public ITemplate<CoverWaveIndicator>? WaveIndicatorTemplate { get; init; }

    /// <summary>Lies on a frozen tile.</summary>
    public ITemplate<PoolableObject>? RotationBlockTemplate { get; init; }

    /// <summary>When a frozen tile is placed.</summary>
    public ITemplate<PoolableFx>? RotationDisablePlacedFx { get; init; }

    /// <summary>Seconds that a tile with a new level takes to rise too high, and to sink back.</summary>
    public Vector2 UpgradeDurations { get; init; } = new(0.3f, 0.1f);

    /// <summary>What is shown, in the order of the tile's pieces.</summary>
    public IReadOnlyList<Cover> Covers => _covers;

    public bool IsVisible => _isVisible || Board?.Mode.Value == GridModes.Editor;

    protected CoversManager? CoversManager { get; private set; }

    /// <summary>Null where there is no board, as on the map of levels.</summary>
    protected GridBehaviour? Board { get; private set; }

    protected override void OnWake()
    {
        CoversManager = Runtime.Current.World.Find<CoversManager>();
        Board = Runtime.Current.World.Find<GridBehaviour>();

        Hex.HexPlace.Subscribe(ShowPlace).AddTo(_disposables);
        Hex.OnBeforeHexDestroyAsObservable().Subscribe(_ => GiveBack()).AddTo(_disposables);
        Hex.OnHexCoverDataUpdatedAsObservable().Subscribe(UpdateVisualFromHexData).AddTo(_disposables);
        Hex.OnHexCoverDataLevelUpdatedAsObservable().Subscribe(data =>
        {
            UpdateVisualFromHexData(data);
            LevelUpTween();
        }).AddTo(_disposables);
        UpdateVisualFromHexData(Hex.HexCoverData);
    }

    /// <summary>Draws a tile in place of what is drawn.</summary>
    public virtual void UpdateVisualFromHexData(HexCoverData? data)
    {
        CleanCovers();
        Return(ref _rotationBlock);

        bool isShown = IsVisible && data != null;
        CoversRoot.SetActive(isShown);
        if (!isShown)
            return;

        if (data!.HexState == HexStates.RotationDisable)
            _rotationBlock = Rent(RotationBlockTemplate);
        foreach (CoverElement element in data.Elements)
            Draw(element, data);
        UpdateCoverWave(data);
    }

    public void UpdateCoverWave(HexCoverData data)
    {
        if (data.CoverWaveData == null)
        {
            CleanWaveIndicator();
            return;
        }

        _waveIndicator ??= Rent(WaveIndicatorTemplate);
        _waveIndicator?.Init(Hex);
    }

    public void CleanWaveIndicator() => Return(ref _waveIndicator);

    /// <summary>It rises out of the ground, a little too high, and settles.</summary>
    public void LevelUpTween()
    {
        // Without any height, its surfaces would flicker through one another.
        const float Least = 0.1f;
        _levelUp?.Kill();
        Object.LocalScale = new Vector3(1, Least, 1);
        _levelUp = new Sequence()
            .Append(Object.ScaleTo(new Vector3(1, 1.15f, 1), UpgradeDurations.X).Ease(Ease.OutCubic))
            .Append(Object.ScaleTo(1, UpgradeDurations.Y).Ease(Ease.InCubic))
            .TiedTo(this);
    }

    public void SetVisible(bool isVisible)
    {
        if (_isVisible == isVisible)
            return;

        _isVisible = isVisible;
        UpdateVisualFromHexData(Hex.OrNone()?.HexCoverData);
    }

    /// <summary>The sides that no cover lies on, before covers are turned.</summary>
    public byte GetFillerPattern()
    {
        int covered = 0;
        foreach (Cover cover in _covers)
            covered |= cover.GetPattern();
        return (byte)(~covered & HexExt.FullPattern);
    }

    /// <summary>Returns all that it has rented. What is still a child when the hex is destroyed is lost to the pool.</summary>
    protected virtual void GiveBack()
    {
        CleanCovers();
        Return(ref _rotationBlock);
        CleanWaveIndicator();
    }

    protected override void OnDestroy()
    {
        _levelUp?.Kill();
        base.OnDestroy();
    }

    /// <summary>Rents something to attach to the tile; null where no template is authored.</summary>
    protected T? Rent<T>(ITemplate<T>? template)
        where T : PoolableObject
    {
        if (template == null)
            return null;

        T? instance = Pool.Instance.CreateObject(template, CoversRoot);
        instance?.Object.LocalScale = Vector3.One;
        return instance;
    }

    protected static void Return<T>(ref T? instance)
        where T : PoolableObject
    {
        instance?.ReturnToPool();
        instance = null;
    }

    private void CleanCovers()
    {
        foreach (Cover cover in _covers)
            cover.ReturnToPool();
        _covers.Clear();
    }

    private void ShowPlace(HexPlaces place)
    {
        foreach (Cover cover in _covers)
            cover.SetPlace(place);
        if (place != HexPlaces.Field || _rotationBlock == null)
            return;

        if (RotationDisablePlacedFx != null)
            Pool.Instance.CreateObject(RotationDisablePlacedFx, Hex.Object, CoversRoot.Position, Vector3.Zero);
        Return(ref _rotationBlock);
    }
}
