using Oskavel.Engine.App;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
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

    /// <summary>Each release changed something else, and only what it changed is touched.</summary>
    public static void Migrate(SessionData record)
    {
        switch (Ext.ConvertVersionToInt(record.Version))
        {
            case < 1100:
                ReplaceGrass(record);
                break;
            case <= 1130:
                LeaveWestSummer(record);
                break;
            case <= 1260:
                TrimUnlockKeys(record);
                break;
        }
    }

    /// <summary>Ground that had no name is Plain now.</summary>
    public static void FixGrassInGenRule(GenerationRule rule) => rule.ChangeCoverType(CoverTypes.None, CoverTypes.Plain);

    private static void ReplaceGrass(SessionData record)
    {
        GameDebug.LogWarning($"Session migration from: {record.Version} to 1.10.0");
        record.Version = GetCurrentVersion();
        foreach (CoverData tile in record.AllTiles)
            tile.ChangeCoverTypes(CoverTypes.None, CoverTypes.Plain);
        if (record.GenData?.Rule is { } rule)
            FixGrassInGenRule(rule);
    }

    /// <summary>The tiles of that biome look otherwise since.</summary>
    private static void LeaveWestSummer(SessionData record)
    {
        GameDebug.LogWarning($"Session migration from: {record.Version} to higher than 1.13.0");
        record.Version = GetCurrentVersion();
        if (record.Biome == (int)BiomeTypes.WestSummer)
            record.Biome = (int)BiomeTypes.ModernCasual;
        foreach (CoverData tile in record.AllTiles.Where(tile => tile.Biome == BiomeTypes.WestSummer))
            tile.SetBiome(BiomeTypes.ModernCasual);
    }

    private static void TrimUnlockKeys(SessionData record)
    {
        const string Trimmed = "MountainBunker", Untrimmed = $"{Trimmed} ";
        GameDebug.LogWarning($"Session migration from: {record.Version} to higher than 1.26.0");
        foreach (CoverElement? piece in record.AllTiles.SelectMany(tile => tile.Covers ?? []))
        {
            if (piece?.UnlockKey == Untrimmed)
                piece.UnlockKey = Trimmed;
        }
    }

    private sealed class State
    {
        public bool IsUpdated;
    }
}
