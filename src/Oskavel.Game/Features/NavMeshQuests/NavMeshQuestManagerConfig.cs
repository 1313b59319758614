using System.Diagnostics.CodeAnalysis;
using Newtonsoft.Json;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Features.NavMeshQuests.Lessons;
using Oskavel.Game.Features.NavMeshQuests.Views;
using Oskavel.Game.Tutorial;

namespace Oskavel.Game.Features.NavMeshQuests;

public sealed class NavMeshQuestManagerConfig : ToggleManagerConfigBase
{
    /// <summary>Seconds from a change of the board until the actors look for a way. It must exceed the surfaces' <c>RebuildDelay</c>.</summary>
    public float CheckDelay { get; set; }

    [JsonIgnore]
    public IReadOnlyList<QuestInfo> Quests { get; set; } =
    [
        new(CoverTypes.Water, NavMeshQuestActorView.TemplateOf("Boat"), "nav_mesh_quest_boat"),
        new(CoverTypes.Forest, NavMeshQuestActorView.TemplateOf("Hiker"), "nav_mesh_quest_hiker"),
    ];

    /// <summary>When false, a target gets free slots only once the player's tiles come near it.</summary>
    public bool GenerateBoundsAroundTargets { get; set; } = true;

    /// <summary>Added to the generator's chance of each cover that has a target left. So are the two weights below.</summary>
    public float IncreaseTileProbabilityValue { get; set; }

    public float UniqueTileAdditionalWeight { get; set; }
    public float SuperTileAdditionalWeight { get; set; }
    public IReadOnlyList<PredefinedStartTileData> PredefinedStartTilesByCover { get; set; } = [];

    /// <summary>The weight for board effects of the places beside actors and targets.</summary>
    public float BoardEffectWeightNeighbour { get; set; }

    /// <summary>The weight for board effects of the places between actors and targets.</summary>
    public float BoardEffectWeightLine { get; set; }

    /// <summary>An actor that can reach no target goes as near to one as it can.</summary>
    public bool MoveCloserToTargetEnabled { get; set; }

    /// <summary>An actor that has reached all its targets wanders about.</summary>
    public bool PatrolAfterQuestCompleteEnabled { get; set; }

    [JsonIgnore]
    public IReadOnlyList<ITemplate<TutorialStep>> TutorialSteps { get; set; } =
    [
        StepTemplate.Of<NavMeshQuestPlaceFirstTileTutorialStep>(),
        StepTemplate.Of<NavMeshQuestPlaceSecondTileTutorialStep>(),
        StepTemplate.Of<NavMeshQuestCompleteGoalTutorialStep>(),
    ];

    public int TurnsBetweenMovementStartedSound { get; set; } = 2;

    public QuestInfo? GetQuestInfo(CoverTypes coverType) => Quests.FirstOrDefault(quest => quest.Cover == coverType);

    public bool CheckQuestConditions(CoverTypes coverType, [NotNullWhen(true)] out QuestInfo? questInfo) =>
        (questInfo = GetQuestInfo(coverType)) != null;

    public IReadOnlyList<PredefinedData>? GetPredefinedStartTiles(CoverTypes coverType) =>
        PredefinedStartTilesByCover.FirstOrDefault(tiles => tiles.CoverType == coverType)?.PredefinedStartTiles;
}
