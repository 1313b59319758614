using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Core;
using Oskavel.Game.Levels.Goals;
using Oskavel.Game.Levels.Goals.Views;

namespace Oskavel.Game.Features.NavMeshQuests.Goal;

/// <summary>The picture of a goal that asks for a way: the kind of place that is to be reached.</summary>
public sealed class NavMeshQuestsIcon : GoalImage
{
    public static readonly ITemplate<GoalImage> Template =
        NodeTemplate.Of("Way image", static node => node.Add(new NavMeshQuestsIcon { Image = node.AddIcon("question", Side) }));

    public required Image Image { get; init; }

    public void SetCoverType(CoverTypes coverType) =>
        Image.Sprite = Sprites.Get(ConfigAssets.Get<NavMeshQuestGoalConfig>().GetConfigForCoverType(coverType).GoalSprite);

    protected override void Init(BaseGoal goal, BiomeTypes biome) => SetCoverType(((NavMeshQuestGoal)goal).CoverType);
}
