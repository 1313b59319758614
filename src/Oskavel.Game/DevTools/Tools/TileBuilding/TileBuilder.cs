/*
 * Holds the state of the tile being composed (biome, level, six side covers, view angle) and shows
 * the result on a sample hex before its own camera. CreateRoom is the way to get a builder. The
 * setters change the state first and then call Generate, which composes a tile and ends in Show;
 * Show gives it to the sample hex and renews the name. On waking, the saved state is loaded and
 * the first tile is made from it; on destruction, a running batch is stopped and the state is
 * saved.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Storage;
using Oskavel.Engine.Streams;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Looks;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Records;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Ui.Framework;

namespace Oskavel.Game.DevTools.Tools.TileBuilding;

/// <summary>Composes one tile by hand and shows it in a room of its own. It lives as long as <see cref="TileBuilderPopup"/>.</summary>
public sealed partial class TileBuilder : Component
{
    public const string TileSaveKey = "TileBuilderSave";
    public const int MaxTileLevel = 7;

    private const int Sides = 6;
    private const int PictureSize = 512;

    private readonly ReactiveValue<int> _tileLevel = new();
    private readonly ReactiveValue<BiomeTypes> _biome = new(BiomeTypes.Standard);
    private readonly ReactiveValue<CoverShapeTypes> _mainShape = new();
    private readonly ReactiveValue<string> _tileName = new("");
    /// <summary>
    /// Must keep exactly six entries, since the code indexes it by side. The enum's name is
    /// qualified because the CoverTypes property of this class hides it here.
    /// </summary>
    private readonly ReactiveList<CoverTypes> _coverTypes = [.. Enumerable.Repeat(Board.Covers.CoverTypes.Plain, Sides)];
    private readonly SceneObject _camOrigin;
    [Peer] private GameManager _gameManager = null!;
    [Peer] private CoversManager _coversManager = null!;
    /// <summary>
    /// Stays null until the first Show, and so does Tile. After that the same hex is reused for
    /// each new tile.
    /// </summary>
    private SampleHex? _curSampleHex;
    private int _tileRotation;

    private TileBuilder(Camera renderCamera, SceneObject camOrigin) => (RenderCamera, _camOrigin) = (renderCamera, camOrigin);

    public ReadOnlyReactiveValue<CoverShapeTypes> MainShape => _mainShape;
    public ReadOnlyReactiveValue<BiomeTypes> Biome => _biome;
    public ReadOnlyReactiveValue<int> TileLevel => _tileLevel;

    /// <summary>Describes the tile and the view, and names the file of its picture.</summary>
    public ReadOnlyReactiveValue<string> TileName => _tileName;

    /// <summary>The cover of each side.</summary>
    public IReadOnlyReactiveList<CoverTypes> CoverTypes => _coverTypes;

    public Camera RenderCamera { get; }
    public ReadOnlyReactiveValue<Session?> Session => _gameManager.Session;

    /// <summary>The tile that the preview shows.</summary>
    public HexCoverData? Tile => _curSampleHex?.HexCoverData;

    /// <summary>Adds a builder to the scene, far from the board and from the other rooms.</summary>
    public static TileBuilder CreateRoom()
    {
        var room = new SceneObject(nameof(TileBuilder)) { LocalPosition = new Vector3(-1400, 1000, 1400) };
        Camera camera = HexRenderRoom.Furnish(room, PictureSize);
        (camera.FieldOfView, camera.Enabled) = (27, false);
        SceneObject camOrigin = room.AddChild("Camera origin");
        // The camera hangs from the origin object, so turning that object swings the camera round.
        // It starts disabled, and RenderCameraActivate switches it on.
        camera.Object.SetParent(camOrigin);
        TileBuilder builder = room.Add(new TileBuilder(camera, camOrigin));
        Runtime.Current.World.Scene.Add(room);
        return builder;
    }

    public void SetBiomeType(BiomeTypes biome)
    {
        _biome.Value = biome;
        // Composes a common tile from the sides, so a special tile on show is replaced and a quest
        // is lost, unlike in Randomize.
        Generate(_coverTypes);
    }

    public void SetTileLevel(int level)
    {
        _tileLevel.Value = level;
        Generate(_coverTypes);
    }

    public void SetAllTCoverType(CoverTypes coverType)
    {
        SetSides(Enumerable.Repeat(coverType, Sides));
        Generate(_coverTypes);
    }

    /// <summary>Steps a side through the available covers. The last is followed by the first, but a step back stops at the first.</summary>
    public void ChangeElement(int side, int step)
    {
        List<CoverTypes> available = [.. ConfigAssets.Get<CoverTypesConfig>().GetAvailableCovers()];
        int index = available.IndexOf(_coverTypes[side]);
        // With 5 covers, a step of 1 from index 4 gives 5 % 5 = 0. A step of -1 from index 0 gives
        // -1, which Math.Max lifts to 0. A cover that isn't available counts as index 5, so a step
        // of -1 leads to the last one. The list must not be empty, or the remainder fails.
        _coverTypes[side] = available[Math.Max(0, ((index < 0 ? available.Count : index) + step) % available.Count)];
        Generate(_coverTypes);
    }

    /// <summary>The camera circles the tile; the tile itself does not turn.</summary>
    public void SetTileRotation(float degrees)
    {
        // The name carries whole degrees, cut and not rounded: 59.9 becomes 59. The camera gets
        // the full value.
        _tileRotation = (int)degrees;
        _camOrigin.LocalEuler = new Vector3(0, degrees, 0);
        UpdateTileName();
    }

    public void ShowRarityIndicator(bool isShown) => _curSampleHex?.RarityIndicator?.Show(isShown);

    public void RenderCameraActivate(bool isActive) => RenderCamera.Enabled = isActive;

    /// <summary>Puts a copy at the head of the hand. Does nothing outside a level, or for a tile without pieces.</summary>
    public void AddCurrentTileToGame()
    {
        if (Tile is { Elements.Count: > 0 } tile && Session.Value != null)
            _gameManager.GiveTileToHead(tile.CopyWithNewId(), "tile_builder");
    }

    /// <summary>
    /// Stores just what Generate needs. A special tile, a quest and the view angle are not kept, so
    /// the next builder opens with a common tile.
    /// </summary>
    public void SaveData() => Runtime.Current.Preferences.SetText(
        TileSaveKey, Json.Write(new TileBuilderSaveData { Biome = _biome.Value, CoverTypes = [.. _coverTypes], TileLevel = _tileLevel.Value }));

    protected override void OnWake()
    {
        // Loading only fills the fields. Randomize must follow it, or the saved sides would not be
        // on show.
        LoadSaveData();
        Randomize();
    }

    protected override void OnDestroy()
    {
        // Cancels the waits of a running batch, which would otherwise go on composing tiles for a
        // destroyed builder.
        StopBatch();
        SaveData();
    }

    private void LoadSaveData()
    {
        if (Runtime.Current.Preferences.GetText(TileSaveKey) is not { Length: > 0 } text
            || JsonExt.DeserializeJson<TileBuilderSaveData>(text) is not { } saved)
            return;

        // Saved values are checked one by one, so a bad one doesn't spoil the rest: an unknown
        // biome leaves Standard, a level of 9 becomes 7, and a list without exactly six sides
        // leaves them Plain.
        if (_coversManager.Config.GetBiomeConfig(saved.Biome) != null)
            _biome.Value = saved.Biome;
        _tileLevel.Value = Math.Clamp(saved.TileLevel, 0, MaxTileLevel);
        if (saved.CoverTypes is { Count: Sides } sides)
            SetSides(sides);
    }

    /// <summary>
    /// Overwrites the sides in place and doesn't touch the shown tile; callers follow with Generate
    /// or Show. It takes at most six covers, and with fewer the remaining sides keep theirs.
    /// </summary>
    private void SetSides(IEnumerable<CoverTypes> sides)
    {
        foreach ((int side, CoverTypes cover) in sides.Index())
            _coverTypes[side] = cover;
    }

    private void Show(HexCoverData tile)
    {
        _curSampleHex ??= CreateSampleHex();
        _curSampleHex.SetCoverData(tile);
        // Comes after SetCoverData, because the name is read from the tile now shown.
        UpdateTileName();
    }

    private SampleHex CreateSampleHex()
    {
        World world = Runtime.Current.World;
        return world.Require<GridBehaviour>().Config.GetSampleHex(world.Require<UIManager>().Config.GetUISetType()).Create(Object);
    }

    private void UpdateTileName()
    {
        if (Tile is not { } tile)
            return;

        // The name ends up in a file name, so separators are taken out here: "a:1,b:2" would
        // become "a1-b2".
        string pieces = tile.GetCoverDescription().Replace(":", "").Replace(',', '-');
        string name = $"{_biome.Value}_{tile.TileType}_{pieces}_level{_tileLevel.Value}_rot{_tileRotation}";
        // The unlock key tells apart unique tiles whose names would otherwise be equal.
        _tileName.Value = tile.TileType == CoverRarityTypes.Unique ? $"{name}_{tile.GetCoverUnlockKey()}" : name;
        GameDebug.Log($"_tileName: {_tileName.Value}");
    }
}
