/*
 * Turns the unlock rule of a landmark, a building or a creature into a localized text. A
 * landmark's rule is looked up by its key, while callers of Of pass the rule itself. One is added
 * to a level's id before it is shown, and main levels have a text of their own.
 */
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Features.Creatures;
using Oskavel.Game.Features.SuperTiles.Blueprints;
using Oskavel.Game.Features.UniqueTiles;
using Oskavel.Game.Features.UniqueTiles.Landmarks;
using Oskavel.Game.Levels;

namespace Oskavel.Game.Rewards.Gallery.Cards;

/// <summary>Tells the player how a locked thing is found.</summary>
public static class UnlockHints
{
    /// <summary>
    /// A main level with id 4 gives the text for levels with "5". Kinds without an arm of their own
    /// get the general "locked" text.
    /// </summary>
    public static string OfUniqueTile(string unlockKey) => UniqueTilesMangerConfig.GetUnlockConfigs().GetValueOrDefault(unlockKey) switch
    {
        { UnlockType: UniqueTileUnlockType.Level } rule => Localization.LocalizeCode(
            rule.UnlockByLevelLevelType == LevelTypes.Main ? "contemporary_gallery_unlock_level" : "contemporary_gallery_unlock_extra_level",
            $"{rule.UnlockByLevelLevel + 1}"),
        { UnlockType: UniqueTileUnlockType.Classic } => Localization.LocalizeCode("contemporary_gallery_unlock_offer"),
        { UnlockType: UniqueTileUnlockType.Chest } => Localization.LocalizeCode("contemporary_gallery_unlock_chest"),
        _ => Localization.LocalizeCode("locked"),
    };

    /// <summary>
    /// A null rule makes the switched value null, which matches no kind and ends in the empty text.
    /// So the level arm can read the rule without a check.
    /// </summary>
    public static string Of(SuperTileUnlockConfig? rule) => rule?.UnlockType switch
    {
        SuperTileUnlockType.Level => ByLevel("supertiles", rule.UnlockByLevelLevelType, rule.UnlockByLevelLevel),
        SuperTileUnlockType.Collection => Localization.LocalizeCode("contemporary_gallery_supertiles_lock_in_kit"),
        SuperTileUnlockType.Chest => Localization.LocalizeCode("contemporary_gallery_supertiles_lock_in_chest"),
        _ => "",
    };

    public static string Of(LifeUnlockConfig rule) => rule.UnlockType switch
    {
        LifeUnlockType.Level => ByLevel("life", rule.UnlockByLevelLevelType, rule.UnlockByLevelLevel),
        LifeUnlockType.Collection => Localization.LocalizeCode("contemporary_gallery_life_lock_in_kit"),
        LifeUnlockType.Chest => Localization.LocalizeCode("contemporary_gallery_life_lock_in_chest"),
        _ => "",
    };

    /// <summary>
    /// Kind "life" with an extra level of id 4 gives "contemporary_gallery_life_lock_extra_level"
    /// and "5". The key is put together here, so a search for the whole key won't find this use.
    /// </summary>
    private static string ByLevel(string kind, LevelTypes type, int id) =>
        Localization.LocalizeCode($"contemporary_gallery_{kind}_lock_{(type == LevelTypes.Main ? "main" : "extra")}_level", $"{id + 1}");
}
