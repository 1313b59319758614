/*
 * Reports gaps in the setup of the perks as error results. Run judges the shared price list once,
 * then hands each configured perk to FindMissing and turns each finding into an error of its own,
 * so one perk can yield several. PerkManager and UnlocksManager are taken from the current world,
 * so both must be there when Run is called.
 */
using Oskavel.Engine.App;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.DevTools.Tools.Validation;
using Oskavel.Game.Flow.Save;

namespace Oskavel.Game.Features.Talents;

/// <summary>Checks that perks have prices, and that each has its unlock, its texts and its picture.</summary>
public sealed class PerksValidation() : ValidationBase("Perks")
{
    public override List<ValidationResult> Run()
    {
        PerkManagerConfig config = Runtime.Current.World.Require<PerkManager>().Config;
        List<ValidationResult> results = config.HasPrices() ? [] : [new("Perks have no valid prices!", ValidationResultTypes.Error)];
        foreach (PerkConfigBase perk in config.Perks)
        {
            results.AddRange(FindMissing(perk).Select(
                missing => new ValidationResult("Perk is incomplete!", $"{perk.GetPerkType()} lacks {missing}", ValidationResultTypes.Error)));
        }

        return results;
    }

    private static IEnumerable<string> FindMissing(PerkConfigBase perk)
    {
        if (!Runtime.Current.World.Require<UnlocksManager>().Config.GetUnlocks().Any(unlocks => unlocks.Keys.Contains(perk.UnlockKey)))
            yield return $"the unlock '{perk.UnlockKey}'";
        if (ConfigAssets.Get<PerkIconsConfig>().GetSprite(perk.GetPerkType()) == null)
            yield return "a picture";
        // Each code is looked up by itself: a perk with two codes unknown to Localization gives
        // two findings.
        foreach (string code in new[] { perk.NameKey, perk.DescKey, perk.InfoKey, perk.InfoKeyCombined }.Where(static code => !Localization.HasCode(code)))
            yield return $"the text '{code}'";
    }
}
