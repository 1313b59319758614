using Oskavel.Game.Board.Covers;

namespace Oskavel.Game.Levels.Layouts;

/// <summary>What lies on the board of a level before the first tile.</summary>
public sealed class LevelPredefineData
{
    public Features.BoardEffects.SaveData? BoardEffectsSaveData { get; set; }
    public DecorationData? DecorationData { get; set; }

    /// <summary>The covers of the level; empty leaves them as they are.</summary>
    public List<CoverTypeWeighted> CoverTypes { get; set; } = [];

    public Features.NavMeshQuests.SaveData? NavMeshQuestsSaveData { get; set; }
}
