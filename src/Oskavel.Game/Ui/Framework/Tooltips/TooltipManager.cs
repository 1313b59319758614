using System.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Engine.Ui;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Flow.Game;
using R3;

namespace Oskavel.Game.Ui.Framework.Tooltips;

/// <summary>Creates the tooltips of the interface, and explains the places of the board that the player taps.</summary>
public sealed class TooltipManager : ToggleManagerBase<TooltipManagerConfig>
{
    private readonly EventStream<WorldTooltipCreateRequest> _onWorldTooltipCreateRequest = new();
    private readonly List<ITooltipSource> _sources = [];
    [Peer] private GameManager _gameManager = null!;
    [Peer] private GridBehaviour _gridBehaviour = null!;
    [Peer] private UIManager _uiManager = null!;

    public Observable<WorldTooltipCreateRequest> OnWorldTooltipCreateRequest => _onWorldTooltipCreateRequest;

    /// <summary>Holds the tooltips of the board; null while the manager is off.</summary>
    public UICanvas? Canvas { get; private set; }

    /// <summary>Shows a text at a node. Returns null while the manager is off.</summary>
    /// <param name="boundingRect">Null for the screen.</param>
    public Tooltip? ShowUITooltip(UiNode root, string text, UiNode? boundingRect = null)
    {
        Tooltip? tooltip = ShowCustomUITooltip(Config.TooltipPrefab, root, isAutoHide: true, Config.AutoHideDelay);
        tooltip?.SetText(text);
        tooltip?.SetBoundingRectTransform(boundingRect);
        return tooltip;
    }

    /// <summary>Shows a tooltip from <see cref="TooltipLooks.Template"/>; the caller sets its text. Returns null while the manager is off.</summary>
    public Tooltip? ShowCustomUITooltip(ITemplate<Tooltip> template, UiNode root, bool isAutoHide, float autoHideDelay)
    {
        if (!IsEnabled())
            return null;

        // As a child of the root it would be covered by the root's later siblings, and cut off by a list's mask.
        Tooltip tooltip = template.Create(root.Canvas?.Node ?? root);
        (tooltip.Anchor, tooltip.DestroyAfterHide) = (root, true);
        tooltip.SetAutoHide(isAutoHide, autoHideDelay);
        tooltip.Show();
        return tooltip;
    }

    /// <summary>Does nothing while the manager is off, or while the place has a tooltip.</summary>
    public void ShowWorldTooltip(HexCoord root, string text, Vector2 worldOffset) =>
        _onWorldTooltipCreateRequest.Raise(new WorldTooltipCreateRequest(root, text, worldOffset));

    /// <summary>Says what lies on a place of the board, if there is anything to say, as for a player who taps it.</summary>
    public void Explain(HexCoord gridPos)
    {
        if (!TryShowTooltipFromLayers(gridPos) && !TryShowTooltipFromGameHex(gridPos))
            TryShowTooltipFrom(_sources, gridPos);
    }

    /// <summary>Says what a source knows of a place of the board, whatever else lies there.</summary>
    public void Explain(ITooltipSource source, HexCoord gridPos) =>
        ShowWorldTooltip(gridPos, source.GetTooltipText(Config, gridPos), Config.GetWorldOffset(source.GetTooltipType(gridPos)));

    /// <summary>Adds a source that is asked when neither a grid layer nor the kind of the tile explains a place.</summary>
    /// <returns>A handle that removes the source again.</returns>
    public IDisposable AddSource(ITooltipSource source)
    {
        _sources.Add(source);
        return Disposable.Create(() => _sources.Remove(source));
    }

    protected override bool GetRemoteConfigEnableState(out int remoteState)
    {
        remoteState = QuendleExt.GetQuendleGameConfig().game_feature_tooltips_enabled;
        return true;
    }

    protected override void OnManagerEnabled()
    {
        Canvas = _uiManager.CreateDynamicCanvas(this);
        ((UiNode)Canvas.Object).AddChild("Board tooltips").Fill().Add<WorldTooltipUI>();
        _gameManager.OnGridInteracted.Subscribe(Explain).AddTo(_toggleCompositeDisposable);
        base.OnManagerEnabled();
    }

    protected override void OnManagerDisabled()
    {
        _uiManager.RemoveDynamicCanvas(this);
        Canvas = null;
        base.OnManagerDisabled();
    }

    private bool TryShowTooltipFromLayers(HexCoord gridPos) => TryShowTooltipFrom(_gridBehaviour.GridLayers.OfType<ITooltipSource>(), gridPos);

    private bool TryShowTooltipFrom(IEnumerable<ITooltipSource> sources, HexCoord gridPos)
    {
        if (sources.FirstOrDefault(source => source.CanShowTooltipOnGridInteraction(gridPos)) is not { } source)
            return false;

        Explain(source, gridPos);
        return true;
    }

    private bool TryShowTooltipFromGameHex(HexCoord gridPos)
    {
        if (_gridBehaviour.GetGameHex(gridPos) is not { HexCoverData: { } tile } hex || _gameManager.Session.Value is not { } session)
            return false;

        TooltipType type = (hex.HexState.Value, tile) switch
        {
            (HexStates.Mystic, _) => TooltipType.Mystic,
            (HexStates.Disable, { HexSuppliesData: not null }) => TooltipType.Supplies,
            (_, { TileType: CoverRarityTypes.Unique }) => TooltipType.Unique,
            (_, { TileType: CoverRarityTypes.Production }) => TooltipType.Production,
            _ => TooltipType.None,
        };
        if (type == TooltipType.None)
            return false;

        string cover = CoversManager.GetCoverTextSprite(session.Biome.Value, tile.GetMainCoverType());
        ShowWorldTooltip(gridPos, Localization.LocalizeCode(Config.GetTextKey(type), cover), Config.GetWorldOffset(type));
        return true;
    }
}
