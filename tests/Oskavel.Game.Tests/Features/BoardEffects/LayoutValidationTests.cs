/*
 * Checks the messages that the validators of board effects give for predefined layouts. Each test
 * describes cells in one row with At and the small effect builders, and Check turns them into a
 * level, runs the validators over it and returns title and message as one text. The lists are
 * compared in full and in order, so an extra, missing or repeated message fails a test. A zone is
 * named by its kind, keys or turns, together with its numbers.
 */
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.DevTools.Tools.Validation;
using Oskavel.Game.DevTools.Tools.Validation.Levels;
using Oskavel.Game.Features.BoardEffects;
using Oskavel.Game.Features.BoardEffects.Kinds;
using Oskavel.Game.Generation;
using Oskavel.Game.Levels;
using Oskavel.Game.Levels.Layouts;

namespace Oskavel.Game.Tests.Features.BoardEffects;

public sealed class LayoutValidationTests
{
    /// <summary>
    /// Check joins title and message with a space. "L" and "Yard" are the level name and
    /// PredefineId it uses.
    /// </summary>
    private const string Zone = "Zone is invalid! L predefined level Yard. ";
    /// <summary>
    /// Has no space at the end, unlike the other two, because the message goes on directly after
    /// the full stop.
    /// </summary>
    private const string Keys = "Key lock is invalid! L predefined level Yard.";
    private const string Reward = "Reward effect is invalid! L predefined level Yard. ";

    [Fact]
    public void A_flag_belongs_to_the_zone_of_its_locks_and_zones_of_keys_and_turns_differ()
    {
        Check(At(0, Lock(1, 2), Flag(1, 2, 1)), At(1, Lock(1, 2)), At(5, Key(1, 1))).ShouldBeEmpty();
        // Cell 0 lies in key zone 2, turn zone 2 and key zone 3. Equal numbers do not make the
        // first two one zone, so they overlap, and key zone 3 has no flag.
        Check(At(0, Flag(0, 2, 0), TurnLock(2), Lock(0, 3)), At(1, TurnFlag(2)))
            .ShouldBe([Zone + "Locked zones overlap at (0,0)!", Zone + "Some locked zones don't have flags!"]);
    }

    [Fact]
    public void Each_group_without_enough_keys_or_without_support_is_listed_once()
    {
        // Group 1 has 3 + 1 = 4 keys, too few for the areas that need 5 and 6, yet it is named
        // once. Group 0 needs 1 and has none.
        Check(At(0, Flag(1, 1, 3)), At(1, Flag(1, 2, 5)), At(2, Flag(1, 3, 6)), At(3, Flag(0, 4, 1)), At(4, Key(1, 3)), At(5, Key(1, 1)))
            .ShouldBe([Keys + "Group(s) 1, 0 don't have enough keys!"]);
        // The one key needed is there, so only the group itself is reported.
        Check(At(0, Flag(2, 1, 1)), At(1, Key(2, 1))).ShouldBe([Keys + "Group(s) 2 are not supported!"]);
        // Two zones lack a flag, but the message comes once.
        Check(At(0, Lock(2, 1)), At(1, Lock(2, 2))).ShouldBe([Zone + "Some locked zones don't have flags!"]);
    }

    [Fact]
    public void A_zone_must_be_one_area_in_whatever_order_its_cells_are_listed()
    {
        // The cells 0, 3, 2, 1 form an unbroken row, although 3 is listed before its neighbour.
        Check(At(0, TurnFlag(7)), At(3, TurnLock(7)), At(2, TurnLock(7)), At(1, TurnLock(7))).ShouldBeEmpty();
        // Cell 2 belongs to another zone and does not join turn cells 1 and 3. Key zone 4 is split
        // too, with cells 2 and 5.
        Check(At(0, TurnFlag(7)), At(1, TurnLock(7)), At(3, TurnLock(7)), At(2, Flag(1, 4, 0)), At(5, Lock(1, 4)))
            .ShouldBe([Zone + "Turn zone 7 has multiple areas!", Zone + "Key 1 zone 4 has multiple areas!"]);
    }

    /// <summary>
    /// The three effects of the first cell are allowed together, while soft currency, score and a
    /// key on the second are too much. The third cell is reported for its hard currency only.
    /// </summary>
    [Fact]
    public void A_cell_holds_one_reward_and_no_hard_currency() =>
        Check(
                At(0, new MultiplyAllEffect(), new TilesAddEffect(), new TileCopyEffect()),
                At(1, new SoftAddEffect(), new ScoreAddEffect(), Key(0, 1)),
                At(2, new HardAddEffect(), new ScoreAddEffect()))
            .ShouldBe([Reward + "(1,0) contain too much rewards!", Reward + "Unsupported effect type HardAddEffect!"]);

    private static Hex At(int q, params EffectBase[] effects) => new(new HexCoord(q, 0), effects);

    private static KeysForLocksEffect Key(int group, int amount) => new() { GroupId = group, Amount = amount };

    private static LockWithKeysEffect Lock(int group, int area) => new() { GroupId = group, SubGroupId = area };

    private static FlagForLocksEffect Flag(int group, int area, int keys) => new() { GroupId = group, SubGroupId = area, KeysRequired = keys };

    private static LockWithTurnsEffect TurnLock(int area) => new() { SubGroupId = area };

    private static FlagForLocksTurnEffect TurnFlag(int area) => new() { SubGroupId = area };

    private static IEnumerable<string> Check(params Hex[] hexes)
    {
        var data = new LevelData
        {
            Biome = BiomeTypes.Standard,
            LevelId = 0,
            ScoreToWin = 1,
            SoftReward = 1,
            HardReward = 1,
            PredefineId = "Yard",
            RegionsId = "",
            GenRule = new GenerationRule(),
            LevelRulesData = [],
        };
        var level = new CheckedLevel("L", data, [], new LevelPredefineData { BoardEffectsSaveData = new SaveData(hexes) });
        List<ValidationResult> results = [];
        // Only the validators of this feature run, and the results keep the order in which they
        // report.
        foreach (LevelDataValidatorBase validator in new BoardEffectsFeature().CreateLevelValidators())
            validator.CheckLevel(results, level);
        return results.Select(static result => $"{result.Tittle} {result.Message}");
    }
}
