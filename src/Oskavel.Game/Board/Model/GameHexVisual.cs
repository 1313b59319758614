using System.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Tweens;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Looks;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Pools;
using Oskavel.Game.Features.Supplies;
using Oskavel.Game.Flow;
using Oskavel.Game.Flow.Sounds;
using Oskavel.Game.Ui.Framework;
using R3;

namespace Oskavel.Game.Board.Model;

/// <summary>
/// Draws a tile on the board. While the tile is being placed this leaves its hex, floats above the board and turns softly;
/// when it is placed it comes back and settles.
/// </summary>
public sealed partial class GameHexVisual : HexVisual
{
    private readonly AreaLight _areaLight = AreaLight.Current;
    private HexRarityIndicator? _rarityIndicator;
    private SuppliesIndicator? _suppliesIndicator;
    private PoolableFx? _disabledFx;
    private byte _litSides;

    /// <summary>When a sleeping tile awakes.</summary>
    public ITemplate<PoolableFx>? ActivationFx { get; init; }

    /// <summary>When a super tile has made the tile one single cover.</summary>
    public ITemplate<PoolableFx>? ConvertFx { get; init; }

    /// <summary>When a production building has risen by a level.</summary>
    public ITemplate<PoolableFx>? ProductionGrowthFx { get; init; }

    /// <summary>Stays on a sleeping tile.</summary>
    public ITemplate<PoolableFx>? DisabledFx { get; init; }

    public ITemplate<HexRarityIndicator>? RarityIndicatorTemplate { get; init; }
    public ITemplate<SuppliesIndicator>? SuppliesIndicatorTemplate { get; init; }

    /// <summary>When the player tries to turn a frozen tile. It ends with <see cref="ResetOnRotationDisableTweenComplete"/>.</summary>
    public AuthoredTween? RotationDisableTween { get; init; }

    /// <summary>When a frozen tile thaws.</summary>
    public AuthoredTween? DisableTilePlacedTween { get; init; }

    public SoundPlacements RotationDisableSound { get; init; } = SoundPlacements.TILE_ROTATION_DISABLED;

    /// <summary>Says that the tile is frozen.</summary>
    public ITemplate<RotationDisableUITextItem>? RotationDisableUITextItem { get; init; }

    public string RotationMessageKey { get; init; } = "frozen_tile_alert";

    private GameHex GameHex => (GameHex)Hex;

    protected override void OnWake()
    {
        base.OnWake();
        GameHex hex = GameHex;
        hex.GetSectorsHighlight().Subscribe(UpdateHighlight).AddTo(_disposables);
        hex.OnRotationTryAsObservable().Subscribe(_ => RefuseTurn()).AddTo(_disposables);
        hex.MovingState.Subscribe(FollowMovingState).AddTo(_disposables);
        hex.OnAfterPlacedManuallyAsObservable().Subscribe(Settle).AddTo(_disposables);
        hex.BeforeDestroyAsObservable().Subscribe(_ => Leave()).AddTo(_disposables);
        hex.OnCellRotationUpdatedAsObservable().Subscribe(TurnTo).AddTo(_disposables);
        hex.HexState.Skip(1).Subscribe(_ => UpdateVisualFromHexData(hex.HexCoverData)).AddTo(_disposables);
        hex.HexState.Pairwise().Subscribe(change => ShowChange(change.Previous, change.Current)).AddTo(_disposables);
        hex.OnHexCoverDataLevelUpdatedAsObservable().Subscribe(CelebrateGrowth).AddTo(_disposables);
        hex.IsVisible.Subscribe(SetVisible).AddTo(_disposables);
    }

    protected override void OnStart()
    {
        _targetRotation = _currentRotation = HexExt.SextantRotationToEuler(GameHex.SextantRotation.Value);
        Object.Euler = new Vector3(0, _currentRotation, 0);
        GameHex.Board.GetGameHexHideProperty(GameHex.GridPos)
            .Subscribe(isHidden => GameHex.Object.SetActive(!isHidden)).AddTo(_disposables);
        if (ConvertFx != null && GameHex.HexCoverData is { Converted: true })
            Pool.Instance.CreateObject(ConvertFx, Pool.Instance.Object, Object.Position, Vector3.Zero);
    }

    public override void UpdateVisualFromHexData(HexCoverData? data)
    {
        base.UpdateVisualFromHexData(data);
        _litSides = 0;
        if (!IsVisible || data == null)
            return;

        UpdateRarityIndicator(data);
        UpdateSupplies(data);
        UpdateDisableFx();
        if (GameHex.GetSectorsHighlight().Value is var mask and not 0)
            UpdateHighlight(mask);
    }

    /// <summary>
    /// Lights up the covers that lie at any of the given sides. While the area light is off, covers keep their lit look, which
    /// then shows nothing: the next tile mostly lights up the same area again.
    /// </summary>
    public void UpdateHighlight(byte mask)
    {
        if (mask == _litSides)
            return;

        CoverStates usual = GameHex.HexState.Value == HexStates.Disable ? CoverStates.Disabled : CoverStates.Default;
        if (mask == 0 && !_areaLight.IsOn && usual == CoverStates.Default)
            return;

        _litSides = mask;
        for (int i = 0; i < Covers.Count; i++)
        {
            Cover cover = Covers[i];
            bool isLit = (HexExt.RotatePattern(cover.GetPattern(), cover.RotationCycles) & mask) != 0;
            cover.SetCoverState(isLit ? CoverStates.HighLight : usual);
        }
    }

    public void UpdateSupplies(HexCoverData data)
    {
        if (data.HexSuppliesData is not { } supplies
            || supplies.SuppliesState == SuppliesState.Collected
            || GameHex.HexState.Value == HexStates.Mystic)
        {
            CleanSuppliesIndicator();
            return;
        }

        _suppliesIndicator ??= Rent(SuppliesIndicatorTemplate);
        _suppliesIndicator?.SetState(supplies.SuppliesType, GameHex.HexState.Value == HexStates.Active, supplies.Count);
    }

    public void CleanSuppliesIndicator() => Return(ref _suppliesIndicator);

    public void UpdateDisableFx()
    {
        if (GameHex.HexState.Value != HexStates.Disable)
            Return(ref _disabledFx);
        else
            _disabledFx ??= Rent(DisabledFx);
    }

    public void RemoveRarityIndicator()
    {
        _rarityIndicator?.Object.Destroy();
        _rarityIndicator = null;
    }

    protected override void GiveBack()
    {
        base.GiveBack();
        CleanSuppliesIndicator();
        Return(ref _disabledFx);
    }

    protected override void OnDestroy()
    {
        StopFloating();
        base.OnDestroy();
    }

    private void FollowMovingState(HexCellMovingStates state)
    {
        SetDetached(state == HexCellMovingStates.Moving);
        foreach (Cover cover in Covers)
            cover.UpdateCoverState();
    }

    /// <summary>A tile shows its rarity until it is placed. Common tiles show nothing.</summary>
    private void UpdateRarityIndicator(HexCoverData data)
    {
        if (!_isDetached
            || _rarityIndicator != null
            || data.TileType == CoverRarityTypes.Common
            || QuendleExt.GetQuendleGameConfig().visual_hex_rarity_indicator_enabled <= 0)
            return;

        _rarityIndicator = RarityIndicatorTemplate?.Create(Object);
        _rarityIndicator?.SetHex(Hex);
    }

    private void ShowChange(HexStates previous, HexStates current)
    {
        if (current != HexStates.Active)
            return;

        if (previous == HexStates.Disable && ActivationFx != null)
            Pool.Instance.CreateObject(ActivationFx, Pool.Instance.Object, Hex.Object.Position, Vector3.Zero);
        else if (previous == HexStates.RotationDisable)
            DisableTilePlacedTween?.Restart();
    }

    private void CelebrateGrowth(HexCoverData? data)
    {
        if (data?.TileType != CoverRarityTypes.Production)
            return;

        SoundManager.Instance.PlaySound(SoundPlacements.PRODUCTION_GROWS);
        if (ProductionGrowthFx != null)
            Pool.Instance.CreateObject(ProductionGrowthFx, Pool.Instance.Object, Hex.Object.Position, Vector3.Zero);
    }

    private void Leave()
    {
        RemoveRarityIndicator();
        if (!_isDetached)
            return;

        // While floating it has no parent, so it would not be destroyed with the hex.
        StopFloating();
        Object.Destroy();
    }
}
