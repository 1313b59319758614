using Oskavel.Engine.App;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Texts;

namespace Oskavel.Game.Levels.Goals.Views;

/// <summary>What the player reads about a goal.</summary>
public static class GoalTexts
{
    /// <summary>The progress in large digits, then the target.</summary>
    public static string Counter(object current, int target) => $"<size=39>{current}</size>/{target}";

    public static string Title(BaseGoal goal, BiomeTypes biome) =>
        Localization.LocalizeCode(Config.GetInfoByType(goal.GoalType)!.TooltipTitleKey, CoverSprite(goal, biome));

    /// <summary>What the goal asks for, or that it is reached.</summary>
    public static string Description(BaseGoal goal, BiomeTypes biome, bool isComplete) => isComplete
        ? Localization.LocalizeCode(Config.TooltipCompletedTextKey)
        : Localization.Format(
            Config.GetInfoByType(goal.GoalType)!.TooltipTextKey, goal.GetTooltipArguments(CoverSprite(goal, biome), CoverName(goal, biome)));

    /// <summary>Empty for a goal without a cover.</summary>
    public static string CoverName(BaseGoal goal, BiomeTypes biome) => goal.CoverType == CoverTypes.None
        ? ""
        : Localization.LocalizeCode(ConfigAssets.Get<CoverTypesConfig>().GetNameKey(biome, goal.CoverType));

    /// <summary>The tag that shows the goal's cover within a text; empty for a goal without a cover.</summary>
    public static string CoverSprite(BaseGoal goal, BiomeTypes biome) =>
        goal.CoverType == CoverTypes.None ? "" : CoversManager.GetCoverTextSprite(biome, goal.CoverType);

    private static GoalsManagerConfig Config => Runtime.Current.World.Require<GoalsManager>().Config;
}
