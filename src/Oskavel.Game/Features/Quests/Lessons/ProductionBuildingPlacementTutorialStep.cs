using Oskavel.Engine.App;
using Oskavel.Engine.Ui;
using Oskavel.Game.Features.Production;
using Oskavel.Game.Features.Production.Lessons;
using Oskavel.Game.Ui.Screens.Hud;

namespace Oskavel.Game.Features.Quests.Lessons;

/// <summary>Explains the first quest tile, which it lights up in the hand.</summary>
public sealed class ProductionBuildingPlacementTutorialStep() : BuildingPlacementTutorialStep(
    nameof(ProductionBuildingSpawnTutorialStep), "tutorial_quest_tile", "tutorial_quest_slot", "tutorial_quest_confirm")
{
    private const float HoleSize = 0.16f;

    protected override IBuildingSource Source => field ??= Runtime.Current.World.Require<QuestManager>();

    protected override void OnStepStarted()
    {
        base.OnStepStarted();
        if (Runtime.Current.World.Find<CurrentTilePlaceTarget>() is { } target)
            Highlight(Over((UiNode)target.Object), HoleSize);
    }
}
