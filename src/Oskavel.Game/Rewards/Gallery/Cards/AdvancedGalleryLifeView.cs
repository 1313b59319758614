/*
 * Fills a prize card for one creature from its config and its unlock rule. Init shows the name and
 * rarity first, then either the cover that the creature lives on or hints on how to unlock it, and
 * finally attaches the room and the gems that its unlock pays.
 */
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Features.Creatures;
using Oskavel.Game.Rewards.Collections;
using Oskavel.Game.Rewards.Gallery.Rooms;
using Oskavel.Game.Ui.Framework.Widgets;

namespace Oskavel.Game.Rewards.Gallery.Cards;

/// <summary>The card of a creature. An unlocked one shows the cover that it lives on.</summary>
public sealed class AdvancedGalleryLifeView : AdvancedGalleryPrizeView
{
    private LifeConfig _config = null!;

    /// <summary>The gallery lists only creatures that have a rule.</summary>
    public static LifeUnlockConfig RuleOf(string lifeId) => ConfigAssets.Get<LifeManagerConfig>().GetUnlockConfigs()[lifeId];

    public void Init(LifeConfig config, BiomeTypes biome, AdvancedGalleryLifeRenderRoom room)
    {
        // Set first, since GetItemId reads it and the base card asks for the id during its own
        // Init.
        _config = config;
        LifeUnlockConfig rule = RuleOf(config.LifeId);
        ShowThing(Localization.LocalizeCode(rule.LocalisationKey), Rarities.Config.GetLifeRarity(config.LifeId));
        if (GameModel.IsUnlocked(config.LifeId))
        {
            var covers = ConfigAssets.Get<CoverTypesConfig>();
            Details.AddIcon("cover_hidden", 28).Sprite = covers.GetSprite(biome, config.CoverType);
            Details.AddFittedText(Theme.Current.Small).Text = Localization.LocalizeCode(covers.GetNameKey(biome, config.CoverType));
        }
        else
        {
            // At most one of the three arguments after the hints applies, as a rule has a single
            // unlock type. A creature won through a collection passes Life as the reward type; for
            // other rules it is null.
            ShowLocked(
                UnlockHints.Of(rule),
                isByLevel: rule.UnlockType == LifeUnlockType.Level,
                isInChests: rule.UnlockType == LifeUnlockType.Chest,
                rule.UnlockType == LifeUnlockType.Collection ? CollectionRewardType.Life : null);
        }

        Init(room, UnlockGift.ForLife(config.LifeId));
    }

    public override string GetItemId() => _config.LifeId;
}
