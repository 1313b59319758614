/*
 * Covers the tile model: what its pieces answer about sides and cover types, and what survives a
 * trip through its save form. Tile and Piece build small tiles from bit patterns in which bit n
 * stands for side n, while FullTile fills in the attachable features. ThereAndBack writes such a
 * tile to JSON and reads it again, then the tests restore it either by constructor or by
 * CreateFrom, which keep different parts. Shown gives the common parts as text so that whole tiles
 * can be compared.
 */
using Newtonsoft.Json;
using Oskavel.Engine.Storage;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Features.BoardEffects;
using Oskavel.Game.Features.BoardEffects.Kinds;
using Oskavel.Game.Features.MysticHexes;
using Oskavel.Game.Features.Supplies;
using Oskavel.Game.Generation;

namespace Oskavel.Game.Tests.Board.Model;

public class HexCoverDataTests
{
    [Fact]
    public void A_tile_answers_what_lies_at_its_sides()
    {
        // Forest takes sides 0 to 2, Town sides 3 and 4, and side 5 stays bare.
        HexCoverData tile = Tile((CoverTypes.Forest, 0b000111), (CoverTypes.Town, 0b011000));

        // Side indices wrap modulo six: -4 is side 2 and 9 is side 3.
        tile.GetElement(-4)!.CoverType.ShouldBe(CoverTypes.Forest);
        tile.GetElement(9)!.CoverType.ShouldBe(CoverTypes.Town);
        tile.GetElement(5).ShouldBeNull();
        tile.GetCoverType(5, out CoverTypes bare, out _).ShouldBeFalse();
        bare.ShouldBe(CoverTypes.None);
        // None has no piece to count, yet the bare side 5 counts as one sector of it.
        tile.CoverCount(CoverTypes.None).ShouldBe(0);
        tile.GetSectorCountOfType(CoverTypes.None).ShouldBe(1);
        tile.GetSectorCountOfType(CoverTypes.Forest).ShouldBe(3);
        tile.HasCompatibleCoverType(CoverTypes.Water).ShouldBeFalse();
        Tile((CoverTypes.Chameleon, 1)).HasCompatibleCoverType(CoverTypes.Water).ShouldBeTrue();
        tile.HasCommonCoverType(Tile((CoverTypes.Town, 63))).ShouldBeTrue();
        $"{tile} {tile.CoverSizeInfo()}".ShouldBe("Forest:3,Town:2 2-3");
    }

    [Fact]
    public void The_main_cover_has_the_most_pieces_not_sides()
    {
        Tile().GetMainCoverType().ShouldBe(CoverTypes.Plain);
        Tile().GetCenterCoverType().ShouldBe(CoverTypes.None);
        // Both types have two pieces here, and the tie goes to Forest, which is listed first and
        // also has the lower enum number.
        Tile((CoverTypes.Forest, 1), (CoverTypes.Town, 2), (CoverTypes.Town, 4), (CoverTypes.Forest, 8))
            .GetMainCoverType().ShouldBe(CoverTypes.Forest);
        // Field covers four sides with one piece, Town two sides with two, and Town wins.
        Tile((CoverTypes.Field, 15), (CoverTypes.Town, 16), (CoverTypes.Town, 32)).GetMainCoverType().ShouldBe(CoverTypes.Town);

        CoverElement center = new() { CoverType = CoverTypes.Water, ShapeType = CoverShapeTypes.TypeB_P, Pattern = 1 };
        CoverElement rim = new() { CoverType = CoverTypes.Sand, ShapeType = CoverShapeTypes.TypeB_M, Pattern = 62 };
        // The rim is listed before the centre, so the answer must come from the piece's shape and
        // not from list order.
        new HexCoverData(BiomeTypes.Europe, CoverRarityTypes.Common, CoverShapeTypes.TypeB_P, [rim, center])
            .GetCenterCoverType().ShouldBe(CoverTypes.Water);
    }

    [Fact]
    public void Where_pieces_overlap_the_scheme_shows_the_last_cover_and_the_first_connection()
    {
        // Forest lies at every side and Town again at side 1. The cover shown there is the later
        // one, 3, but the connection stays the forest's 63; the two bits above side 5 in 255 are
        // dropped.
        TileCoverScheme scheme = Tile((CoverTypes.Forest, 255), (CoverTypes.Town, 0b000010)).ToCoverScheme();

        scheme.ToString().ShouldBe("2-3-2-2-2-2/63-63-63-63-63-63");
        // A turn by -1 moves side 1 to side 0, the same as a turn by 5.
        scheme.Rotate(-1)[0].ShouldBe(CoverTypes.Town);
        scheme.Rotate(5).ShouldBe(scheme.Rotate(-1));
    }

    [Fact]
    public void Only_what_features_make_is_special()
    {
        HexCoverData part = new(BiomeTypes.Europe, CoverRarityTypes.SuperPart, CoverShapeTypes.Solid, []);

        part.IsSpecial.ShouldBeFalse();
        // Even an empty list of super tile parts counts: it is the attached data, not the
        // SuperPart rarity, that makes this tile special.
        part.CreateSuperTile([]);
        part.IsSpecial.ShouldBeTrue();
        Tile().IsSpecial.ShouldBeFalse();
        new HexCoverData(BiomeTypes.Europe, CoverRarityTypes.Bonus, CoverShapeTypes.Solid, []).IsSpecial.ShouldBeTrue();
    }

    [Fact]
    public void A_placed_tile_comes_back_with_all_but_its_board_effects()
    {
        HexCoverData saved = FullTile();

        // The constructor keeps the mystic data but starts its touches at 0 instead of 3, and
        // drops the rotation of 4 and the board effects.
        HexCoverData tile = new(ThereAndBack(saved));

        Shown(tile).ShouldBe(Shown(saved));
        tile.MysticHexData!.NeighboursToActivateCount.ShouldBe(2);
        tile.MysticHexData.TargetHexCoverData!.Covers.ShouldHaveSingleItem().CoverType.ShouldBe(CoverTypes.Water);
        tile.MysticHexData.Touches.ShouldBe(0);
        tile.BoardEffectsScheme.ShouldBeNull();
        tile.SextantRotation.ShouldBe(0);
        // Without a stored id the constructor leaves 0, whereas CreateFrom hands out a different
        // one.
        new HexCoverData(new CoverData()).UniqId.ShouldBe(0);
    }

    [Fact]
    public void A_tile_of_the_hand_comes_back_with_all_but_mystic_data()
    {
        HexCoverData saved = FullTile();

        // CreateFrom is the opposite choice: board effects return and mystic data doesn't.
        HexCoverData tile = HexCoverData.CreateFrom(ThereAndBack(saved));

        Shown(tile).ShouldBe(Shown(saved));
        tile.MysticHexData.ShouldBeNull();
        Hex effectHex = tile.BoardEffectsScheme!.EffectHexes.ShouldHaveSingleItem();
        effectHex.HexCoord.ShouldBe(new HexCoord(1, -1));
        // Comparing the JSON checks the concrete type and the values of each effect in order,
        // without relying on equality of the objects.
        Json.Write(effectHex.Effects).ShouldBe(Json.Write(Effects));
        Json.Write(tile.Copy().BoardEffectsScheme).ShouldBe(Json.Write(tile.BoardEffectsScheme));
        HexCoverData.CreateFrom(new CoverData()).UniqId.ShouldNotBe(0);
    }

    [Fact]
    public void The_save_form_has_its_names_and_numbers()
    {
        HexCoverData tile = new(BiomeTypes.WildWest, CoverRarityTypes.Unique, CoverShapeTypes.TypeA, [Piece(CoverTypes.Town, 6)], id: 7);
        tile.CreateCoverWave(1);
        tile.AddBoardEffects([new Hex(new HexCoord(1, 0), [new CoverTypeAddEffect { Amount = 2, CoverType = CoverTypes.Sand }])]);

        // Property order, absent parts written as null, and the mix of names and numbers are all
        // fixed here: biomes and effect types are names, while cover, shape, rarity and state are
        // numbers. Renaming a biome or renumbering a cover would change the text. The line breaks
        // only wrap the literal and are removed before comparing.
        Json.Write(tile.ToCoverData()).ShouldBe(
            """
            {"BoardEffects":{"Hexes":[{"Effects":[{"Type":"CoverTypeAdd","CoverType":7,"Amount":2}],"Pos":{"Q":1,"R":0}}]},
            "CoverWaveData":{"Origin":1},"MysticHexData":null,"QuestData":null,"SuperTileData":null,"SuppliesData":null,
            "Covers":[{"BiomeType":"Europe","CoverType":3,"ShapeType":0,"CoverName":"Town_2","Pattern":6,"Rotation":1,"UnlockKey":"key","Level":2}],
            "Biome":"WildWest","Rarity":2,"Shape":1,"HexState":0,"UniqId":7}
            """.ReplaceLineEndings(""));
        // A biome is also accepted as a number when read, though it is written as a name.
        Json.Read<CoverData>("""{"Biome": 1}""")!.Biome.ShouldBe(BiomeTypes.WildWest);
    }

    /// <summary>
    /// A wrong or missing name fails at the cast to the enum. The digits 13 get past the cast and
    /// are refused afterwards, with a different message.
    /// </summary>
    [Theory]
    [InlineData("""[{"Type":"Plum"}]""", "EffectType 'Plum' cast to enum error")]
    [InlineData("""[{"Amount":1}]""", "EffectType '' cast to enum error")]
    [InlineData("""[{"Type":"13"}]""", "EffectType '13' is not supported.")]
    public void An_unknown_board_effect_is_named(string json, string message) =>
        Should.Throw<JsonSerializationException>(() => Json.Read<List<EffectBase>>(json)).Message.ShouldContain(message);

    /// <summary>
    /// InProcess is the only state that changes on saving, so a save never holds a half-finished
    /// collection.
    /// </summary>
    [Theory]
    [InlineData(SuppliesState.NotCollected, SuppliesState.NotCollected)]
    [InlineData(SuppliesState.InProcess, SuppliesState.Collected)]
    [InlineData(SuppliesState.Collected, SuppliesState.Collected)]
    public void Supplies_on_their_way_are_saved_as_paid(SuppliesState state, SuppliesState saved)
    {
        HexCoverData tile = new(BiomeTypes.Europe, CoverRarityTypes.Common, CoverShapeTypes.Solid, [], new HexSuppliesData(SuppliesType.Coins, 5, state));

        tile.ToCoverData().SuppliesData!.SuppliesState.ShouldBe(saved);
    }

    [Fact]
    public void Changing_the_save_form_changes_the_pieces_of_the_tile()
    {
        HexCoverData tile = Tile((CoverTypes.Forest, 7), (CoverTypes.Town, 56));
        // The save form shares its CoverElement objects with the tile, so edits to the form reach
        // the tile at once. A caller who needs an independent form can't rely on ToCoverData for
        // it.
        CoverData form = tile.ToCoverData();

        // Tile sets Standard on the tile but Piece sets Europe on its pieces. Setting the same
        // biome again changes nothing, so the pieces keep theirs; only a real change, to Japan, is
        // passed on.
        form.SetBiome(BiomeTypes.Standard);
        tile.Elements[0].BiomeType.ShouldBe(BiomeTypes.Europe, "the tile is in that biome already");
        form.SetBiome(BiomeTypes.Japan);
        form.ChangeCoverTypes(CoverTypes.Forest, CoverTypes.Sand);

        tile.Elements.ShouldAllBe(element => element.BiomeType == BiomeTypes.Japan);
        tile.GetCoverTypes().ShouldBe([CoverTypes.Sand, CoverTypes.Town]);
    }

    /// <summary>
    /// The array is created once and shared by the tests, so its effects must not be changed in
    /// them.
    /// </summary>
    private static EffectBase[] Effects { get; } =
    [
        new MultiplyAllEffect { Amount = 2 }, new TilesAddEffect { Amount = 3 }, new SoftAddEffect { Amount = 4 },
        new ScoreAddEffect { Amount = 5 }, new LockWithTurnsEffect { Turns = 6, SubGroupId = 1 }, new TileCopyEffect { Amount = 7 },
        new CoverTypeAddEffect { Amount = 8, CoverType = CoverTypes.Town }, new BoundBlockEffect { TurnsBeforeSpread = 9, TurnsAfterSpread = 10 },
        new LockWithKeysEffect { KeysCollected = 1, KeysRequired = 3, GroupId = 2, SubGroupId = 4 },
        new KeysForLocksEffect { Amount = 1, GroupId = 2 },
        new FlagForLocksEffect { KeysCollected = 1, KeysRequired = 3, KeysLast = 1, GroupId = 2, SubGroupId = 4 },
        new FlagForLocksTurnEffect { Turns = 5, LastTurns = 5, SubGroupId = 4 }, new HardAddEffect { Amount = 11 },
    ];

    /// <summary>A tile with every part that a feature can attach.</summary>
    private static HexCoverData FullTile()
    {
        // Values differ from their defaults where possible, so that a part lost in saving shows
        // up. The rotation and the touches are set just to prove that they are not restored.
        HexCoverData tile = new(
            BiomeTypes.MiddleEast, CoverRarityTypes.SuperPart, CoverShapeTypes.TypeB_M,
            [Piece(CoverTypes.Forest, 0b000111), Piece(CoverTypes.Town, 0b111000)],
            new HexSuppliesData(SuppliesType.Tiles, 3, SuppliesState.NotCollected));
        tile.HexState = HexStates.Mystic;
        tile.SextantRotation = 4;
        tile.CreateCoverWave(3);
        tile.CreateSuperTile([new() { Name = "castle", RotationOrigin = new HexCoord(1, -2) }, new() { Name = "harbour" }]);
        tile.CreateQuest(new HexQuestData(CoverTypes.Forest, [3, 5]) { StartProgress = 1, GlobalProgress = 4 });
        tile.CreateMysticHexData(new MysticHexData
        {
            ActivationResultType = MysticActivationResultType.Custom,
            TargetHexCoverData = new MysticTargetCoverData { Covers = [Piece(CoverTypes.Water, 63)] },
            NeighboursToActivateCount = 2,
            Touches = 3,
            Reward = 8,
        });
        tile.AddBoardEffects([new Hex(new HexCoord(1, -1), Effects)]);
        return tile;
    }

    /// <summary>
    /// Going through text, and not just through CoverData, also tests the converters and breaks the
    /// sharing of pieces.
    /// </summary>
    private static CoverData ThereAndBack(HexCoverData tile) => Json.Read<CoverData>(Json.Write(tile.ToCoverData()))!;

    /// <summary>The parts that both ways of restoring keep.</summary>
    private static string Shown(HexCoverData tile) => Json.Write(new object?[]
    {
        tile.Elements, tile.TileType, tile.Biome, tile.Shape, tile.HexState, tile.UniqId, tile.CoverWaveData,
        tile.SuperTileHexData, tile.HexSuppliesData, tile.HexQuestData!.ToQuestData(),
    });

    /// <summary>
    /// Patterns come as int so that tests can write plain literals; the cast keeps 255 whole.
    /// </summary>
    private static HexCoverData Tile(params (CoverTypes Cover, int Pattern)[] pieces) => new(
        BiomeTypes.Standard, CoverRarityTypes.Common, CoverShapeTypes.Solid,
        pieces.Select(piece => Piece(piece.Cover, (byte)piece.Pattern)));

    private static CoverElement Piece(CoverTypes cover, byte pattern) => new()
    {
        BiomeType = BiomeTypes.Europe,
        CoverType = cover,
        CoverName = $"{cover}_2",
        Pattern = pattern,
        Rotation = 1,
        UnlockKey = "key",
        Level = 2,
    };
}
