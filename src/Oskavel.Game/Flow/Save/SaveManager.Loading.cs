using Newtonsoft.Json;
using Oskavel.Engine.App;
using Oskavel.Engine.Storage;
using Oskavel.Engine.Streams;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Core.Records;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Generation;
using Oskavel.Game.Levels;
using R3;

namespace Oskavel.Game.Flow.Save;

/// <summary>
/// Loads saved levels: reads either form, migrates them, and repairs them from the authored data where possible.
/// </summary>
public sealed partial class SaveManager
{
    private readonly List<JsonConverter> _jsonConverters = [];

    /// <summary>Lets a feature read its own part of a saved level.</summary>
    public void RegisterJsonConverter(JsonConverter converter) => _jsonConverters.Add(converter);

    private readonly EventStream<string> _onSessionSetAside = new();

    /// <summary>The GUID of a saved level that has turned out to be unreadable and can't be continued.</summary>
    public Observable<string> OnSessionSetAsideAsObservable() => _onSessionSetAside;

    /// <summary>The level that was played last; null after the player has left it for the main menu.</summary>
    /// <param name="isUnreadable">There was one, but it can't be read.</param>
    public SessionData? LoadLastGame(out bool isUnreadable)
    {
        string guid = Store.GetText(SaveKey);
        bool isStored = Store.Has(Session.GetSessionSaveKey(guid));
        SessionData? record = LoadSessionByGuid(guid);
        isUnreadable = isStored && record == null;
        return record;
    }

    /// <summary>The last save of a level; null when there is nothing to go on with.</summary>
    public SessionInfo? GetLevelSaveEntry(LevelTypes levelType, int levelId)
    {
        string key = Level.GetLevelSaveKey(levelType, levelId);
        SessionInfo? info = Json.ReadOrDefault<SessionInfo>(Store.GetText(key), key);
        if (info != null && Store.Has(GetSetAsideKey(info.GUID)))
            return null;

        return info != null && (info.IsCompleted || info.CanBePlayedOn()) ? info : null;
    }

    public SessionData? LoadSessionByGuid(string guid)
    {
        string key = Session.GetSessionSaveKey(guid);
        string stored = Store.GetText(key);
        if (string.IsNullOrWhiteSpace(stored))
            return null;

        try
        {
            string text = CompressionExt.IsValidBase64String(stored) ? CompressionExt.Decompress(stored) : stored;
            SessionData record = Json.Read<SessionData>(text, _jsonConverters) ?? throw new JsonSerializationException("It is empty.");
            PostprocessSessionData(record);
            return record;
        }
        catch (Exception error) when (error is not OutOfMemoryException)
        {
            // Whatever a damaged record leads to: the next start would meet it again, and never get past the loading screen.
            string aside = GetSetAsideKey(guid);
            Store.SetText(aside, stored);
            Store.Delete(key);
            Log.Error($"The saved level {guid} can't be read ({error.Message}). It is kept in the preferences as {aside}.");
            _onSessionSetAside.Raise(guid);
            return null;
        }
    }

    private static string GetSetAsideKey(string guid) => $"Unreadable_{Session.GetSessionSaveKey(guid)}";

    /// <summary>Each release has changed something else. A level takes the one step that its own release needs.</summary>
    private void PostprocessSessionData(SessionData record)
    {
        if (record.LevelType != LevelTypes.Endless && !StoredProgress.CanReach(record.Id))
            throw new JsonSerializationException($"There is no level {record.Id}.");

        Migration.MigrateSessionDataTo_1_10_0(record);
        Migration.MigrateSessionDataFrom_1_13_0(record);
        Migration.MigrateSessionDataFrom_1_26_0(record);
        if (_coversManager.Config.GetBiomeConfig((BiomeTypes)record.Biome) == null)
            BiomeConversion(record, _coversManager.Config.BiomeConfigs[0].BiomeType);
        ValidateGenRule(record);
    }

    /// <summary>For a level from a biome that the game doesn't have, where no tile could be made any more.</summary>
    private static void BiomeConversion(SessionData record, BiomeTypes targetBiome)
    {
        record.Biome = (int)targetBiome;
        foreach (CoverData tile in record.AllTiles)
            tile.SetBiome(targetBiome);
    }

    /// <summary>Without ways to split a tile no tile can be made: then the level's own rule is used.</summary>
    private void ValidateGenRule(SessionData record)
    {
        if (record.GenData is not { } saved || IsWhole(saved.Rule) || _levelsManager.GetOrCreateLevel(record.LevelType, record.Id) is not { } level)
            return;

        GenerationRule authored = level.Data.GenRule;
        saved.Rule = new GenerationRule([.. authored.SectorVariants], [.. (saved.Rule ?? authored).TypesWeights]);

        static bool IsWhole(GenerationRule? rule) =>
            rule is { SectorVariants.Count: > 0 } && rule.SectorVariants.All(range => range.SectorVariants.Count > 0);
    }
}
