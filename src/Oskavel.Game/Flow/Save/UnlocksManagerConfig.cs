using Newtonsoft.Json;
using Oskavel.Engine.Ui;
using Oskavel.Game.Core;
using Oskavel.Game.Core.RemoteSettings;
using Oskavel.Game.Levels;

namespace Oskavel.Game.Flow.Save;

/// <summary>What opens as the player progresses, and how the interface shows it.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class UnlocksManagerConfig : ManagerConfigBase
{
    [JsonProperty("Unlocks")]
    public List<UnlocksManager.Unlocks> LocalUnlocks { get; } = [];

    /// <summary>Whether the interface shows what a level opens.</summary>
    [JsonProperty]
    public bool UIUnlocksEnabled { get => Remote?.game_feature_ui_unlocks_enabled.IsOn() ?? field; private set; } = true;

    [JsonProperty]
    private Dictionary<UnlockType, UnlockLook> UnlockTypes { get; } = [];

    /// <summary>How the result screen announces an unlock key. A key without an entry is not announced.</summary>
    [JsonProperty]
    public Dictionary<string, UnlockLook> KeyLooks { get; } = [];

    /// <summary>How the result screen announces a level beside the main road.</summary>
    [JsonProperty]
    public Dictionary<LevelTypes, UnlockLook> SideLevelLooks { get; } = [];

    /// <summary>The publisher's list where there is one that can be read, else the authored one.</summary>
    public IReadOnlyList<UnlocksManager.Unlocks> GetUnlocks() =>
        RemoteRecords.Read<List<UnlocksManager.Unlocks>>(QuendleExt.GetQuendleGameConfig().game_progress_unlocks) ?? LocalUnlocks;

    /// <summary>Null for a kind without an icon.</summary>
    public Sprite? GetUnlockTypeSprite(UnlockType type) =>
        UnlockTypes.TryGetValue(type, out UnlockLook? look) ? Sprites.Get(look.Sprite) : null;

    public string GetUnlockTypeTextKey(UnlockType type) => UnlockTypes.GetValueOrDefault(type)?.TextKey ?? "";

    /// <param name="TooltipKey">The text code of its explanation; empty for no tooltip.</param>
    /// <param name="Setting">The remote setting that takes it out of the game with 0; null for what is always there.</param>
    public sealed record UnlockLook(string Sprite, string TextKey, string TooltipKey = "", string? Setting = null)
    {
        public bool IsInGame => Setting == null || typeof(QuendleGameConfig).GetField(Setting)?.GetValue(QuendleExt.GetQuendleGameConfig()) is not <= 0;
    }
}
