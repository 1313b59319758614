/*
 * Gives board-effect tests one playable level and short helpers to act on it. The first read of
 * Site builds the level with the settings from the constructor, and Game, Board, Manager,
 * Controller and Model are read through it on each access. Lay fills the model, Put and Place
 * bring tiles in, and Pass lets time go by. Resume replaces the site, so objects fetched before it
 * belong to the old game and must be fetched again.
 */
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Features.BoardEffects;
using Oskavel.Game.Levels;
using Oskavel.Game.Levels.Layouts;
using Oskavel.Game.Tests.Board;
using Oskavel.Game.Tests.Features.SuperTiles;
using Oskavel.Game.Tests.Flow.Game;

namespace Oskavel.Game.Tests.Features.BoardEffects;

/// <summary>A level with board effects switched on, in which tests lay effects and tiles by hand.</summary>
public abstract class EffectRulesFixture(string settings = "") : IDisposable
{
    private readonly string _settings =
        $""" "game_feature_boardeffects_enabled": 1, "game_feature_boardeffects_throwing_enabled": 1, {settings} """;

    private BuildingSite? _site;

    protected static HexCoord Start => HexCoord.Zero;

    protected BuildingSite Site => _site ??= new BuildingSite(_settings);
    protected TestGame Game => Site.Game;
    protected GridBehaviour Board => Site.Board;
    protected BoardEffectsManager Manager => Site.World.Require<BoardEffectsManager>();
    protected BoardEffectsController Controller => Manager.Controller.Value!;
    protected Model Model => Controller.Model;

    /// <summary>
    /// Reads the field instead of Site, because the property would build a whole level just to
    /// dispose of it.
    /// </summary>
    public void Dispose()
    {
        _site?.Dispose();
        GC.SuppressFinalize(this);
    }

    protected static HexCoord At(int q, int r = 0) => new(q, r);

    protected static HexCoverData Field() => EmptyBoardFixture.Tile((CoverTypes.Field, 6));

    protected void Lay(params List<Hex> hexes) =>
        Controller.StartProcess(new LevelPredefineData { BoardEffectsSaveData = new SaveData { Hexes = hexes } });

    /// <summary>Puts a tile down, a field unless another is given. It stays pending.</summary>
    protected void Put(HexCoord place, HexCoverData? tile = null)
    {
        // The default is assigned within the call, so the hand and CreateHex below get the same
        // tile object.
        Site.Hand.AddTileToHead(tile ??= Field());
        Site.Manager.CreateHex(place.WorldPosition(), tile, sextantRotation: 0, isMoving: false).ShouldBeTrue();
    }

    protected void Place(HexCoord place, HexCoverData? tile = null)
    {
        Put(place, tile);
        Site.Manager.ApplyGameHexManipulation();
    }

    /// <summary>
    /// Time runs in steps of 0.1 s and the cast drops the rest: 0.25 gives 2 steps, or 0.2 s.
    /// </summary>
    protected void Pass(float seconds) => Game.Step((int)(seconds * 10), seconds: 0.1f);

    protected string? EffectsAt(HexCoord place) => Model.GetHex(place)?.ToString();

    protected void Restart() => new Player(Game).StartLevel(LevelTypes.Main, BuildingSite.LevelId, seconds: 0.1f);

    /// <summary>Saves, kills the game, and goes on in a new one.</summary>
    protected void Resume()
    {
        // The order matters: Kill returns the directory from which the next site is built, so the
        // save must come first.
        Site.Save();
        DirectoryInfo left = Site.Kill();
        Site.Dispose();
        _site = new BuildingSite(left, _settings);
    }
}
