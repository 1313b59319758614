/*
 * Checks the effect data without a running game: how effects merge on one cell, how they are
 * written and read as JSON, and how a model is filled from a layout. The table in MergeCases
 * serves two tests: one merges its pairs, the other writes and reads the first effect of each row.
 * A new effect type therefore needs a row of its own, or the second test fails.
 */
using Oskavel.Engine.Storage;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Features.BoardEffects;
using Oskavel.Game.Features.BoardEffects.Kinds;
using R3;

namespace Oskavel.Game.Tests.Features.BoardEffects;

public sealed class EffectModelTests
{
    /// <summary>
    /// Hands out row numbers instead of effects, so each test builds its own fresh objects from the
    /// table.
    /// </summary>
    public static TheoryData<int> Merges => [.. Enumerable.Range(0, MergeCases().Length)];

    [Theory]
    [MemberData(nameof(Merges))]
    public void A_second_effect_on_a_cell_merges_by_its_kind(int index)
    {
        (EffectBase first, EffectBase second, string expected) = MergeCases()[index];
        using var hex = new Hex(HexCoord.Zero, first);

        hex.AddEffect(second);

        hex.ToString().ShouldBe(expected);
    }

    [Fact]
    public void Every_kind_is_read_as_it_was_written_and_only_locks_lock()
    {
        // Puts one effect of each kind on a single cell.
        var written = new SaveData([new Hex(new HexCoord(2, -1), MergeCases().Select(merge => merge.First))]);

        SaveData read = Json.Read<SaveData>(Json.Write(written))!;

        Json.Write(read).ShouldBe(Json.Write(written));
        read.Hexes[0].Effects.Select(effect => effect.EffectType).Distinct().ShouldBe(Enum.GetValues<EffectTypes>(), ignoreOrder: true);
        // The two kinds of lock, their two flags and the block; keys and rewards leave a cell
        // open.
        read.Hexes[0].Effects.Count(effect => effect is ILockBoardEffect).ShouldBe(5);
    }

    /// <summary>
    /// Null cells and null effects are skipped, while a cell without effects stays as an empty one.
    /// A type may be given as a number in text, and a missing amount reads as 0.
    /// </summary>
    [Theory]
    [InlineData("{}", "No effects")]
    [InlineData("""{"Hexes": null}""", "No effects")]
    [InlineData("""{"Hexes": [null, {"Effects": null}, {"Effects": [null, {"Type": "1"}]}]}""", "No effects, TilesAdd 0")]
    public void What_a_record_lacks_reads_as_empty(string json, string expected) => Json.Read<SaveData>(json)!.ToString().ShouldBe(expected);

    [Fact]
    public void A_layout_is_copied_so_that_it_can_be_played_again()
    {
        var layout = new SaveData([new Hex(HexCoord.Zero, new FlagForLocksTurnEffect(3, 1))]);
        using var model = new Model();
        List<string> heard = [];
        model.OnClearAsObservable().Subscribe(_ => heard.Add("clear"));
        model.OnHexCreatedAsObservable().Subscribe(_ => heard.Add("created"));
        model.OnHexesFromSaveCreatedAsObservable().Subscribe(_ => heard.Add("filled"));

        model.FromSaveData(layout);
        // Ticks the model's countdown from 3 to 2; the layout must still say 3.
        model.GetHex(HexCoord.Zero)!.GetEffect<FlagForLocksTurnEffect>()!.TurnElapsed();

        layout.ToString().ShouldBe("FlagForLocksTurn [subId:1] 3");
        // Listeners hear the clearing first, then the cell, and the end of filling last.
        heard.ShouldBe(["clear", "created", "filled"]);
    }

    /// <summary>
    /// Amounts add up, 3 + 2 = 5, and multipliers multiply, 3 * 2 = 6. Different kinds stay side by
    /// side. A second cover adds its amount but the first cover stays; a block ends with the lower
    /// Before and After; keys, key flags and locks keep what the first one had, while turn flags
    /// add their turns, 2 + 3 = 5.
    /// </summary>
    private static (EffectBase First, EffectBase Second, string Expected)[] MergeCases() =>
    [
        (new TilesAddEffect(3), new TilesAddEffect(2), "TilesAdd 5"),
        (new SoftAddEffect(3), new HardAddEffect(2), "SoftAdd 3, HardAdd 2"),
        (new HardAddEffect(1), new HardAddEffect(1), "HardAdd 2"),
        (new ScoreAddEffect(1), new ScoreAddEffect(4), "ScoreAdd 5"),
        (new TileCopyEffect(1), new TileCopyEffect(2), "TileCopy 3"),
        (new MultiplyAllEffect(3), new MultiplyAllEffect(2), "MultiplyAll 6"),
        (new CoverTypeAddEffect(1, CoverTypes.Town), new CoverTypeAddEffect(2, CoverTypes.Sand), "CoverTypeAdd Cover:Town Amount:3"),
        (new BoundBlockEffect(4, 5), new BoundBlockEffect(2, 9), "BoundBlock Before2 After5"),
        (new KeysForLocksEffect(1, 2), new KeysForLocksEffect(5, 2), "KeysForLocks [id:2] 1"),
        (new LockWithKeysEffect(0, 3, 1, 2), new LockWithKeysEffect(0, 3, 4, 5), "LockWithKeys [id:1] [subId:2]"),
        (new FlagForLocksEffect(1, 3, 1, 2), new FlagForLocksEffect(2, 9, 1, 2), "FlagForLocks [id:1] [subId:2] 1/3"),
        (new LockWithTurnsEffect(1), new LockWithTurnsEffect(2), "LockWithTurns [subId:1]"),
        (new FlagForLocksTurnEffect(2, 1), new FlagForLocksTurnEffect(3, 1), "FlagForLocksTurn [subId:1] 5"),
    ];
}
