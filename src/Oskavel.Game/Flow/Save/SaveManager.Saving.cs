using System.Globalization;
using System.Numerics;
using Newtonsoft.Json;
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Storage;
using Oskavel.Game.Core;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Levels;

namespace Oskavel.Game.Flow.Save;

/// <summary>The running level as a record, and its place among the player's stored values.</summary>
public sealed partial class SaveManager
{
    /// <summary>The soft currency that a bonus level has earned.</summary>
    public const string SessionSoftKey = "SessionSoft";

    /// <param name="force">Also where levels are not saved just now.</param>
    public void SaveCurrentLocation(bool force)
    {
        if (_gameManager.Session.Value is not { } session || (!force && !IsSavingAllowed()))
            return;

        SessionData record = ExportSession(session);
        if (ToText(record) is { } text)
            Keep(text, CreateSessionInfo(record));
    }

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
            Turn = session.Turn.Value,
            FocusPos = new Vector2Int((int)focus.X, (int)focus.Z),
            CamRot = -(int)_gameManager.CameraRotation.Value,
            Zoom = _cameraController.Zoom.Value,
            Grid = _gridBehaviour.ExportGridData(),
            GenData = new GeneratorData
            {
                Covers = [.. _tilesHand.GetTilesData()],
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
        return record;
    }

    private static SessionInfo CreateSessionInfo(SessionData record) => new()
    {
        LevelId = record.Id,
        LevelType = record.LevelType,
        SaveTime = TimeExt.DateTimeToUnixSeconds(Runtime.Current.Clock.UtcNow),
        GUID = record.Guid,
        Score = record.Score,
        TilesPlaced = record.Grid?.Cells?.Count ?? 0,
        TilesLeft = record.Tiles,
        IsCompleted = record.IsCompleted,
        IsRewardCollected = record.IsRewardReceived,
        CoverTypes = record.GenData?.Rule?.GetCoversList(),
    };

    /// <summary>None when it can't be written, so that the last save stays.</summary>
    private string? ToText(SessionData record)
    {
        try
        {
            string text = Json.Write(record);
            return Config.UseCompression ? CompressionExt.Compress(text) : text;
        }
        catch (JsonException error)
        {
            Log.Error($"Error in session export: {error}");
            return null;
        }
    }

    private void Keep(string text, SessionInfo info)
    {
        // A process that is killed in between must not leave a summary without its record.
        Store.Hold();
        Store.SetText(Session.GetSessionSaveKey(info.GUID), text);
        Store.SetText(SaveKey, info.GUID);
        Store.SetText(Level.GetLevelSaveKey(info.LevelType, info.LevelId), Json.Write(info));
        Store.Release();
        _onSessionSaved.Raise(info);
        GameDebug.Log($"Saving session with compression: {Config.UseCompression} id: {info.GUID}");
    }
}
