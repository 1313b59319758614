/*
 * Checks the locks, flags and keys of a predefined level's layout and adds an error for each
 * broken rule. CheckLevel reduces effects to Zone values, which compare by content, so that
 * overlaps, missing flags and split areas become questions about sets. A key zone is told apart by
 * key group and subgroup, a turn zone by subgroup alone. A level without a layout is passed over.
 */
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.DevTools.Tools.Validation;
using Oskavel.Game.DevTools.Tools.Validation.Levels;
using Oskavel.Game.Features.BoardEffects.Kinds;

namespace Oskavel.Game.Features.BoardEffects.Tools;

/// <summary>Checks that each locked zone of a layout is one piece, lies on no other zone, and has a flag that can be opened.</summary>
public sealed class KeyLockValidatorBase() : LevelDataValidatorBase(LevelCheckOrder.KeysAndLocks, "Zone is invalid!")
{
    private const string KeyLockTitle = "Key lock is invalid!";

    private static readonly int[] ValidKeyGroups = [0, 1];

    public override void CheckLevel(List<ValidationResult> results, CheckedLevel level)
    {
        if (level.Predefine?.BoardEffectsSaveData?.Hexes is not { } hexes)
            return;

        string layout = $"predefined level {level.Data.PredefineId}.";
        // ZonesOf lists a zone once, so a turn lock and a turn flag of the same subgroup may share
        // a cell; two different zones may not.
        foreach (Hex hex in hexes.Where(static hex => ZonesOf(hex.Effects).Count() > 1))
            Report(results, level, $"{layout} Locked zones overlap at {hex.HexCoord}!");

        List<EffectBase> effects = [.. hexes.SelectMany(static hex => hex.Effects)];
        // Amounts are summed over the whole layout: keys of 1 and 2 for group 0 satisfy a flag
        // that requires 3, but not one that requires 4.
        ReportGroups(flag => CountKeys(flag.GroupId) < flag.KeysRequired, "don't have enough keys!");
        ReportGroups(static flag => !ValidKeyGroups.Contains(flag.GroupId), "are not supported!");

        List<Zone> zones = [.. ZonesOf(effects)];
        // Taking away the zones that have a flag leaves the faulty ones, and one report covers
        // them however many there are.
        if (zones.Except(ZonesOf(effects.Where(static effect => effect is FlagForLocksEffect or FlagForLocksTurnEffect))).Any())
            Report(results, level, $"{layout} Some locked zones don't have flags!");

        foreach (Zone zone in zones)
        {
            // The zone was found among these same cells, so the set has the one cell that
            // IsOneArea needs. It is built anew for each zone because IsOneArea empties it.
            if (!IsOneArea([.. hexes.Where(hex => ZonesOf(hex.Effects).Contains(zone)).Select(static hex => hex.HexCoord)]))
                Report(results, level, $"{layout} {zone} has multiple areas!");
        }

        int CountKeys(int group) => effects.OfType<KeysForLocksEffect>().Where(keys => keys.GroupId == group).Sum(static keys => keys.Amount);

        void ReportGroups(Func<FlagForLocksEffect, bool> isFaulty, string problem)
        {
            // A group is named once even if several of its flags are faulty.
            List<int> groups = [.. effects.OfType<FlagForLocksEffect>().Where(isFaulty).Select(static flag => flag.GroupId).Distinct()];
            if (groups.Count > 0)
                results.AddResult(KeyLockTitle, $"{level.Name} {layout}Group(s) {string.Join(", ", groups)} {problem}", ValidationResultTypes.Error);
        }
    }

    /// <summary>The zones of the locks and flags among the effects, each once, in the order first met.</summary>
    private static IEnumerable<Zone> ZonesOf(IEnumerable<EffectBase> effects) => effects
        .Select(static effect => effect switch
        {
            KeyLockEffect keyLock => new Zone(keyLock.GroupId, keyLock.SubGroupId),
            LockWithTurnsEffect turnLock => new Zone(null, turnLock.SubGroupId),
            FlagForLocksTurnEffect turnFlag => new Zone(null, turnFlag.SubGroupId),
            _ => null,
        })
        .OfType<Zone>()
        .Distinct();

    /// <param name="remaining">At least one cell. The cells that are connected to the first are removed from it.</param>
    private static bool IsOneArea(HashSet<HexCoord> remaining)
    {
        // Spreads out from an arbitrary first cell. Of three cells of which only two touch, at
        // least one is left over and the zone counts as split.
        var reached = new Queue<HexCoord>([remaining.First()]);
        remaining.Remove(reached.Peek());
        while (reached.TryDequeue(out HexCoord cell))
        {
            foreach (HexCoord neighbor in cell.Neighbors())
            {
                // Remove is true only for a cell that is still in the set, so it tests membership
                // and keeps a cell from being queued twice.
                if (remaining.Remove(neighbor))
                    reached.Enqueue(neighbor);
            }
        }

        return remaining.Count == 0;
    }

    /// <param name="KeyGroup">Null for a zone that opens after turns.</param>
    private sealed record Zone(int? KeyGroup, int SubGroup)
    {
        public override string ToString() => KeyGroup == null ? $"Turn zone {SubGroup}" : $"Key {KeyGroup} zone {SubGroup}";
    }
}
