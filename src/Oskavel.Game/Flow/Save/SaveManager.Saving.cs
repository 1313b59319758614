using System.Globalization;
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Storage;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Records;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Levels;
using R3;

namespace Oskavel.Game.Flow.Save;

/// <summary>The running level as a record, and its place among the player's stored values.</summary>
public sealed partial class SaveManager
{
    /// <summary>The soft currency that a bonus level has earned.</summary>
    public const string SessionSoftKey = "SessionSoft";

    private (Task<string?> Text, SessionInfo Info)? _writing;

    /// <summary>True while a save is being written in the background.</summary>
    public bool IsWriting => _writing != null;

    /// <summary>Creates the unique id of a new play of a level.</summary>
    public static string GenerateNewSessionGuid()
    {
        string guid = Guid.NewGuid().ToString();
        GameDebug.Log($"New Session GUID generated: {guid}");
        return guid;
    }

    /// <summary>Saves the level at once.</summary>
    /// <param name="force">Also where levels are not saved just now.</param>
    public void SaveCurrentLocation(bool force)
    {
        FinishWriting();
        if (Export(force) is not { } record)
            return;

        Store.Hold();
        ReleaseWallet();
        Keep(ToText(record, Config.UseCompression), CreateSessionInfo(record));
    }

    /// <summary>
    /// Saves the level as it is now while it goes on: writing a large one takes longer than a frame. Until it is written nothing
    /// else is stored either, so that all that is stored is of one moment.
    /// </summary>
    public async void SaveInBackground()
    {
        FinishWriting();
        if (_gameManager.GameState.Value != GameStates.Game || Export(force: false) is not { } record)
            return;

        Store.Hold();
        ReleaseWallet();
        bool isCompressed = Config.UseCompression;
        Task<string?> text = Task.Run(() => ToText(record, isCompressed));
        _writing = (text, CreateSessionInfo(record));
        await text;
        if (_writing?.Text == text)
            FinishWriting();
    }

    /// <summary>Waits for a save that is being written in the background, and stores it.</summary>
    public void FinishWriting()
    {
        if (_writing is not { } writing)
            return;

        _writing = null;
        Keep(writing.Text.Result, writing.Info);
        _saveCall.Raise(Unit.Default);
    }

    private SessionData? Export(bool force) =>
        _gameManager.Session.Value is { } session && (force || IsSavingAllowed()) ? ExportSession(session) : null;

    /// <summary>What is still flying to a counter or to the hand is recorded as if it had arrived.</summary>
    private SessionData ExportSession(Session session)
    {
        Vector3 focus = _gameManager.FocusPosition.Value;
        var record = new SessionData
        {
            Version = Migration.GetCurrentVersion(),
            Segment = QuendleExt.GetRuntimeSegment(),
            Guid = session.Guid,
            Id = session.Id,
            LevelType = session.LevelType,
            Difficulty = session.Difficulty,
            Biome = (int)session.Biome.Value,
            SoftReward = session.RewardData.Soft,
            HardReward = session.RewardData.Hard,
            IsCompleted = session.IsComplete.Value,
            IsRewardReceived = session.IsRewardReceived.Value,
            IsChestReceived = session.IsChestReceived.Value,
            Score = session.GetResourceCount(SessionResourceTypes.Stars),
            Keys = session.GetResourceCount(SessionResourceTypes.Keys),
            Tiles = session.GetResourceCount(SessionResourceTypes.Tiles),
            ScoreToWin = session.ScoreToWin,
            Time = session.TimePlaying.Value,
            ContinuesCount = session.ContinuesCount,
            CanBeRevived = _gameManager.CanRevive(session),
            Turn = session.Turn.Value,
            FocusPos = new Vector2Int((int)focus.X, (int)focus.Z),
            CamRot = -(int)_gameManager.CameraRotation.Value,
            Zoom = _cameraController.Zoom.Value,
            Grid = _gridBehaviour.ExportGridData(),
            GenData = new GeneratorData
            {
                Covers = [.. _gameManager.TilesFlyingToHead.Select(tile => tile.ToCoverData()), .. _tilesHand.GetTilesData()],
                Rule = _tileGenerator.Generator.GetGenRuleData(),
                FillTurn = _tilesHand.FillTurn,
                PrevSpecialTurn = _tilesHand.PrevSpecialTurn,
            },
        };
        record.SetCustomData(session.GetCustomData());
        record.Data![SessionSoftKey] = session.GetResourceCount(SessionResourceTypes.Soft).ToString(CultureInfo.InvariantCulture);
        record.SetCustomData(_tileGenerator.ExportSaveData());
        foreach (ISavedWithLevel feature in _features)
            feature.Export(record);

        // The pieces of a tile change while it is written.
        foreach (CoverData tile in record.AllTiles)
            tile.Covers = tile.Covers?.ConvertAll(piece => piece?.Copy());
        return record;
    }

    public static SessionInfo CreateSessionInfo(SessionData record) => new()
    {
        LevelId = record.Id,
        LevelType = record.LevelType,
        SaveTime = TimeExt.DateTimeToUnixSeconds(Runtime.Current.Clock.UtcNow),
        GUID = record.Guid,
        Score = record.Score,
        TilesPlaced = record.Grid?.Cells?.Count ?? 0,
        TilesLeft = record.Tiles,
        HasRewardsToCollect = record.HasRewardsToCollect,
        HasTileInReserve = record.HasTileInReserve,
        IsWinOwed = record.IsWinOwed,
        CanBeRevived = record.CanBeRevived,
        IsCompleted = record.IsCompleted,
        IsRewardCollected = record.IsRewardReceived,
        CoverTypes = record.GenData?.Rule?.GetCoversList(),
        Biome = (BiomeTypes)record.Biome,
    };

    /// <summary>Null when it can't be written, so that the last save stays.</summary>
    private static string? ToText(SessionData record, bool isCompressed)
    {
        try
        {
            string text = Json.Write(record);
            return isCompressed ? CompressionExt.Compress(text) : text;
        }
        catch (Exception error)
        {
            Log.Error($"Error in session export: {error}");
            return null;
        }
    }

    /// <summary>Stores a written level with all that was held back for it.</summary>
    private void Keep(string? text, SessionInfo info)
    {
        if (text != null)
        {
            ForgetEarlierPlay(info);
            Store.SetText(Session.GetSessionSaveKey(info.GUID), text);
            Store.SetText(SaveKey, info.GUID);
            Store.SetText(Level.GetLevelSaveKey(info.LevelType, info.LevelId), Json.Write(info));
        }

        Store.Release();
        if (text == null)
            return;

        GameDebug.Log($"Saving session with compression: {Config.UseCompression} id: {info.GUID}");
        _onSessionSaved.Raise(info);
    }

    /// <summary>The earlier save would be unreachable, except for endless lands, whose list refers to each.</summary>
    private static void ForgetEarlierPlay(SessionInfo info)
    {
        string key = Level.GetLevelSaveKey(info.LevelType, info.LevelId);
        if (info.LevelType != LevelTypes.Endless
            && Json.ReadOrDefault<SessionInfo>(Store.GetText(key), key) is { } last
            && last.GUID != info.GUID)
            Store.Delete(Session.GetSessionSaveKey(last.GUID));
    }
}
