/*
 * Reports what each value of SkillTypes lacks in its setup, as one error per absent part. Run
 * walks the enum and flattens what FindMissing yields, so a skill can give several errors and a
 * complete one gives none. The config and the unlocks come from the running world, which must hold
 * both managers by then.
 */
using Oskavel.Engine.App;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.DevTools.Tools.Validation;
using Oskavel.Game.Flow.Save;

namespace Oskavel.Game.Features.Skills;

/// <summary>Checks that each skill has its unlock, its prices and its texts.</summary>
public sealed class SkillsValidation() : ValidationBase("Skills")
{
    public override List<ValidationResult> Run() =>
    [
        .. from type in Enum.GetValues<SkillTypes>()
           from missing in FindMissing(type)
           select new ValidationResult("Skill is incomplete!", $"{type} lacks {missing}", ValidationResultTypes.Error),
    ];

    private static IEnumerable<string> FindMissing(SkillTypes type)
    {
        SkillsManagerConfig config = Runtime.Current.World.Require<SkillsManager>().Config;
        SkillConfig skill = config.GetSkillConfig(type);
        if (Runtime.Current.World.Require<UnlocksManager>().GetProgressToUnlock(skill.UnlockKey) == 0)
            yield return $"the unlock '{skill.UnlockKey}'";
        // The pattern also fails on null, so a skill without a price entry is reported like one
        // with an empty price list or an offer count of 0.
        if (config.GetSkillPriceSettings(type) is not { Prices.Count: > 0, SkillOfferCount: > 0 })
            yield return "prices";
        foreach (string code in new[] { skill.NameKey, skill.DescriptionKey }.Where(static code => !Localization.HasCode(code)))
            yield return $"the text '{code}'";
    }
}
