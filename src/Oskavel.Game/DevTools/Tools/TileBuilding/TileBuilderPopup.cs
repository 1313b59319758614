/*
 * Puts a user interface on a TileBuilder that is created together with the popup and destroyed
 * with it. User choices go to the builder, and the builder's observable values come back through
 * subscriptions that refresh labels and dropdowns, so the builder holds the state and the controls
 * mirror it. The room's camera is switched on when opening starts and off when closing is
 * complete, which is also when the choices are saved.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Input;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Core;
using Oskavel.Game.Levels;
using Oskavel.Game.Ui.Framework.Popups;
using R3;

namespace Oskavel.Game.DevTools.Tools.TileBuilding;

/// <summary>The controls of the <see cref="TileBuilder"/>. Only developer tools open it, and it is made when they first do.</summary>
public sealed partial class TileBuilderPopup : Popup
{
    private readonly List<UiNode> _sideNodes = [];
    /// <summary>
    /// Indexed by side, in step with _sideNodes and with the builder's CoverTypes.
    /// </summary>
    private readonly List<Label> _labels = [];
    private TileBuilder _tileBuilder = null!;
    private List<BiomeTypes> _biomes = [];

    public TileBuilderPopup() => Prewarm = false;

    protected override void OnWake()
    {
        base.OnWake();
        _tileBuilder = TileBuilder.CreateRoom();
        // The preview shows the render target of the room's camera, so the picture follows the
        // builder without copying.
        _preview.Texture = _tileBuilder.RenderCamera.Target;
        CreateTemplateButtons();
        foreach (CoverTypes cover in ConfigAssets.Get<CoverTypesConfig>().GetAvailableCovers().Except([CoverTypes.None, CoverTypes.Any]))
            new SetAllCoverTypeButton(_tileBuilder, cover).AddTo(_setAllRoot, $"All {cover}");

        // The list must be filled before the Biome subscription below, because OnBiomeChanged
        // looks up the dropdown index in it.
        ConfigAssets.Get<BiomesInfoConfig>().GetAvailableBiomes(out _biomes);
        _biomeDropdown.Options = _biomes.ConvertAll(static biome => $"{biome}");
        // Range takes a count, so the + 1 makes MaxTileLevel itself selectable. Options start at
        // 0, which makes an option's index equal to its level.
        _tileLvl.Options = [.. Enumerable.Range(0, TileBuilder.MaxTileLevel + 1).Select(static level => $"{level}")];
        // Replaced reports later changes only; CreateTemplateButtons has already written the first
        // texts.
        _tileBuilder.CoverTypes.Replaced.Subscribe(change => _labels[change.Index].Text = $"{change.NewValue}").AddTo(_compositeDisposable);
        _tileBuilder.TileName.Subscribe(name => _tileNameLabel.Text = name).AddTo(_compositeDisposable);
        _tileBuilder.ExportStatus.Subscribe(status => _statusLabel.Text = status).AddTo(_compositeDisposable);
        _tileBuilder.TileLevel.Subscribe(level => _tileLvl.SetSilently(level)).AddTo(_compositeDisposable);
        _tileBuilder.Biome.Subscribe(OnBiomeChanged).AddTo(_compositeDisposable);
        // A plain event that the composite disposable doesn't cover, so OnDestroy has to detach it
        // by hand.
        Runtime.Current.Input.KeyChanged += OnKey;
    }

    protected override void OnDestroy()
    {
        Runtime.Current.Input.KeyChanged -= OnKey;
        // The room is a separate object and may already be gone when the popup is destroyed.
        if (_tileBuilder.Alive())
            _tileBuilder.Object.Destroy();
        base.OnDestroy();
    }

    protected override void OnOpenStart()
    {
        base.OnOpenStart();
        _tileBuilder.RenderCameraActivate(true);
    }

    protected override void OnOpenComplete()
    {
        base.OnOpenComplete();
        // Without a session the builder keeps the biome it has, and only a warning is logged.
        if (_tileBuilder.Session.Value is { } session)
            ChooseBiome(session.Biome.Value);
        else
            Log.Warning("SetBiomeBySession: Session data is missing. Biome selection requires a valid session.");
    }

    protected override void OnCloseComplete()
    {
        _tileBuilder.RenderCameraActivate(false);
        _tileBuilder.SaveData();
        base.OnCloseComplete();
    }

    /// <summary>Enter does what the main button does.</summary>
    private void OnKey(KeyEvent key)
    {
        if (key is { Key: Key.Enter, IsDown: true } && IsOpen && !Runtime.Current.Input.IsTextWanted)
            _tileBuilder.AddCurrentTileToGame();
    }

    private void CreateTemplateButtons()
    {
        foreach ((int side, UiNode node) in _sideNodes.Index())
        {
            new TileBuilderTemplateButton(_tileBuilder, side).AddTo(node, $"Side {side}");
            _labels[side].Text = $"{_tileBuilder.CoverTypes[side]}";
        }
    }

    private void ChooseBiome(BiomeTypes biome)
    {
        // Choosing the current biome again does nothing, so the builder isn't set twice.
        if (biome != _tileBuilder.Biome.Value)
            _tileBuilder.SetBiomeType(biome);
    }

    private void ChooseLevel(int level)
    {
        if (level != _tileBuilder.TileLevel.Value)
            _tileBuilder.SetTileLevel(level);
    }

    private void OnBiomeChanged(BiomeTypes biome)
    {
        _biomeDropdown.SetSilently(_biomes.IndexOf(biome));
        _uniqDropdown.Options = _tileBuilder.GetUniqCoversForBiome(biome).ConvertAll(static cover => cover.UnlockKey);
        // "none" takes index 0, so the cover at position 2 of the biome's list is option 3.
        _productionDropdown.Options = ["none", .. _tileBuilder.GetProdCoversForBiome(biome).Select(static cover => cover.Object.Name)];
        _productionDropdown.SetSilently(0);
        _superTilesDropdown.Options = _tileBuilder.GetSuperKeysForBiome(biome);
    }

    /// <summary>The side buttons travel round with the view and stay upright.</summary>
    private void Turn(float degrees)
    {
        // With 60 degrees the panel turns by 60 and each side node by -60, so a node moves to its
        // new place with a net rotation of 0.
        _tileBuilder.SetTileRotation(degrees);
        _templatePanelRoot.LocalEuler = new Vector3(0, 0, degrees);
        foreach (UiNode node in _sideNodes)
            node.LocalEuler = new Vector3(0, 0, -degrees);
    }
}
