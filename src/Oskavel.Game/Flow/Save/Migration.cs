using Oskavel.Engine.App;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Analytics;
using Oskavel.Game.Core.Collections;
using Oskavel.Game.Features.Talents;
using Oskavel.Game.Generation;

namespace Oskavel.Game.Flow.Save;

/// <summary>Knows which release ran last, and brings levels that older ones have saved up to date.</summary>
public static class Migration
{
    private const string GameVersionKey = "CurrentVersion";

    /// <summary>This is the first run of a new release for a player who had an older one.</summary>
    public static bool IsUpdated
    {
        get => Runtime.Current.Static<State>().IsUpdated;
        private set => Runtime.Current.Static<State>().IsUpdated = value;
    }

    public static string GetCurrentVersion() => AppInfo.Version;

    /// <summary>The release that ran last; empty before the first run.</summary>
    public static string GetPreviousVersion() => Runtime.Current.Preferences.GetText(GameVersionKey);

    /// <summary>Runs once, after the first scene has loaded.</summary>
    public static void UpdateVersion()
    {
        string previous = GetPreviousVersion();
        IsUpdated = !string.IsNullOrWhiteSpace(previous) && previous != GetCurrentVersion();
        Runtime.Current.Preferences.SetText(GameVersionKey, GetCurrentVersion());
    }

    /// <summary>Ground that had no name is Plain now.</summary>
    public static void FixGrassInGenRule(GenerationRule rule) => rule.ChangeCoverType(CoverTypes.None, CoverTypes.Plain);

    /// <summary>Ground had no name before 1.10.0.</summary>
    public static void MigrateSessionDataTo_1_10_0(SessionData record)
    {
        if (Ext.ConvertVersionToInt(record.Version) >= 1100)
            return;

        GameDebug.LogWarning($"Session migration from: {record.Version} to 1.10.0");
        record.Version = GetCurrentVersion();
        foreach (CoverData tile in record.AllTiles)
            tile.ChangeCoverTypes(CoverTypes.None, CoverTypes.Plain);
        if (record.GenData?.Rule is { } rule)
            FixGrassInGenRule(rule);
    }

    /// <summary>The tiles of one biome look otherwise since 1.13.0, and levels go on in another one.</summary>
    public static void MigrateSessionDataFrom_1_13_0(SessionData record)
    {
        if (Ext.ConvertVersionToInt(record.Version) > 1130)
            return;

        GameDebug.LogWarning($"Session migration from: {record.Version} to higher than 1.13.0");
        record.Version = GetCurrentVersion();
        if (record.Biome == (int)BiomeTypes.WestSummer)
            record.Biome = (int)BiomeTypes.ModernCasual;
        foreach (CoverData tile in record.AllTiles.Where(tile => tile.Biome == BiomeTypes.WestSummer))
            tile.SetBiome(BiomeTypes.ModernCasual);
    }

    /// <summary>One key was written with a blank at its end until 1.26.0.</summary>
    public static void MigrateSessionDataFrom_1_26_0(SessionData record)
    {
        const string Trimmed = "MountainBunker", Untrimmed = $"{Trimmed} ";
        if (Ext.ConvertVersionToInt(record.Version) > 1260)
            return;

        GameDebug.LogWarning($"Session migration from: {record.Version} to higher than 1.26.0");
        foreach (CoverElement? piece in record.AllTiles.SelectMany(tile => tile.Covers ?? []))
        {
            if (piece?.UnlockKey == Untrimmed)
                piece.UnlockKey = Trimmed;
        }
    }

    /// <summary>Pays back what the player has spent on a perk that everybody has now.</summary>
    /// <param name="upgradePrices">By level; the last one holds for all further levels.</param>
    public static void MigrateSkillsToGlobal(PerkTypes perkType, IReadOnlyList<int> upgradePrices)
    {
        string levelKey = perkType.ToSaveKey();
        int level = GameModel.GetIntParam(levelKey, 0).Value;
        if (perkType is not (PerkTypes.Eraser or PerkTypes.Stash or PerkTypes.Hint) || level == 0 || upgradePrices.Count == 0)
            return;

        int paid = Enumerable.Range(0, level).Sum(i => upgradePrices[Math.Min(i, upgradePrices.Count - 1)]);
        int owned = GameModel.AmountOf(GameResourceTypes.Soft);
        GameModel.SetIntParam(levelKey, 0);
        AnalyticsManager.Instance.TrackSoftIncome(paid, owned, $"{perkType.ToString().ToLowerInvariant()}_booster_compensation");
        GameModel.SetGameResourceParam(GameResourceTypes.Soft, owned + paid);
    }

    private sealed class State
    {
        public bool IsUpdated;
    }
}
