using Oskavel.Engine.App;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Core;
using Oskavel.Game.Features.Creatures;
using Oskavel.Game.Features.Skills;
using Oskavel.Game.Features.SuperTiles.Blueprints;
using Oskavel.Game.Features.SuperTiles.Settings;
using Oskavel.Game.Features.Talents;
using Oskavel.Game.Flow.Save;
using Oskavel.Game.Levels;
using Oskavel.Game.Rewards.Chests;
using Oskavel.Game.Rewards.Chests.Drops;
using Oskavel.Game.Rewards.Chests.Items;
using Oskavel.Game.Rewards.Chests.Settings;

namespace Oskavel.Game.Flow.Migrations;

/// <summary>The steps, each named after the release that changed a rule. A step finds nothing to do when it runs again.</summary>
public sealed partial class MigrationManager
{
    /// <summary>
    /// Gives the player what the won levels and their chests unlock, without their currency. The developer menu calls it after it has
    /// counted levels as won that were never played.
    /// </summary>
    /// <param name="reachedBefore">The biomes that the player had reached by then; their chests don't come again.</param>
    public void UnlockContentOfSkippedLevels(IEnumerable<BiomeTypes> reachedBefore)
    {
        if (_chestManager.IsEnabled())
            UnlockContentOfMissedChests(reachedBefore);
        UnlockPrizesOfWonLevels();
    }

    private static string[] GetLevelMigrationVersions() =>
        QuendleExt.GetQuendleGameConfig().migration_compensation_versions.Replace(" ", "").Split(',');

    /// <summary>Sets a stored flag. Returns false if it was set before.</summary>
    private static bool IsFirstTime(string flag)
    {
        bool isFirst = !GameModel.GetBoolParam(flag, false).Value;
        GameModel.SetBoolParam(flag, true);
        return isFirst;
    }

    private static int StoredLevelOf(PerkTypes perk) => Math.Max(0, GameModel.GetIntParam(perk.ToSaveKey(), 0).Value);

    private static void TryToMigrateUntrimmedUnlockState(string key)
    {
        // Locked counts as not stored: other managers have read the key by now, which stores that default.
        if (GameModel.GetUnlock(key).Value == UnlockState.Locked && GameModel.IsParamExistsInStore($"{key} "))
            GameModel.SetUnlock(key, GameModel.GetUnlock($"{key} ").Value, unlockSource: "");
    }

    /// <summary>The progress counts too: the states of the main levels follow it only once the map has made them.</summary>
    private bool IsWon(LevelTypes levelType, int id) =>
        (levelType == LevelTypes.Main && id < GameModel.Progress) || _levelsManager.GetLevelCompleted(levelType, id);

    private void CheckForMigrations()
    {
        Version121();
        ProductionCompensations();
        Version124();
        Version125();
        Version126();
        UnlockPrizesOfWonLevels();
    }

    /// <summary>Skill charges became global, which ended the perks of the skills.</summary>
    private void Version121()
    {
        if (!_skillsManager.Config.IsGlobal)
            return;

        TryToAddBoosterCompensationCharges();
        foreach (PerkTypes perk in (PerkTypes[])[PerkTypes.Eraser, PerkTypes.Stash, PerkTypes.Hint])
            RefundPerk(perk);
    }

    private void TryToAddBoosterCompensationCharges()
    {
        if (!IsFirstTime(GameKeys.MigrationManager.BoostersForGlobalMigration))
            return;

        SkillsManagerConfig skills = _skillsManager.Config;
        foreach (SkillTypes skill in Enum.GetValues<SkillTypes>())
        {
            if (!GameModel.IsUnlocked(skills.GetSkillUnlockKey(skill)) || skills.IsSkillBlocked(skill))
                continue;

            int perkLevel = _perkManager.GetPerkTypesBySkillType(skill, out PerkTypes perk) ? StoredLevelOf(perk) : 0;
            AddCompensation(SkillsManager.GetSkillChargesKey(skill), Math.Max(Config.MinBoosterCompensationsCharges, perkLevel));
        }
    }

    private void ProductionCompensations()
    {
        if (_productionManager.Config.IsFeatureHibernated)
            RefundPerk(PerkTypes.ProdBuildingProgressInc);
    }

    /// <summary>Without prices the perk keeps its level, so that a later start can refund it.</summary>
    private void RefundPerk(PerkTypes perk)
    {
        int paid = Enumerable.Range(0, StoredLevelOf(perk)).Sum(_perkManager.Config.GetUpgradePrice);
        if (paid <= 0)
            return;

        AddCompensation(GameResourceTypes.Soft, paid);
        GameModel.SetIntParam(perk.ToSaveKey(), 0);
    }

    /// <summary>Levels began to pay skill charges.</summary>
    private void Version124()
    {
        if (_skillsManager.Config.IsGlobal
            && Migration.IsUpdated
            && GetLevelMigrationVersions().Contains(Migration.GetCurrentVersion())
            && GameModel.Progress > QuendleExt.GetQuendleGameConfig().migration_compensation_level
            && IsFirstTime(GameKeys.LevelProgressCompensationGiven))
            AddLevelProgressCompensation();
    }

    private void AddLevelProgressCompensation()
    {
        const int Charges = 3;
        AddCompensation(GameResourceTypes.ChameleonBooster, Charges);
        AddCompensation(GameResourceTypes.EraserBooster, Charges);
        AddCompensation(GameResourceTypes.StashBooster, Charges);
        _customCompensationTextKey = "compensation_for_level_progress";
    }

    /// <summary>Chests and gallery rewards came. The player gets the things, but not the currency, of the chests that lie behind.</summary>
    private void Version125()
    {
        if (!_chestManager.IsEnabled() || !IsFirstTime(GameKeys.ChestProgressCompensationGiven) || GameModel.Progress == 0)
            return;

        // First, because the gallery adds a reward by itself for whatever the chests unlock.
        if (_galleryManager.IsEnabled())
            _galleryManager.GiveUnlockRewardsOnMigration();

        UnlockContentOfMissedChests(reachedBefore: []);
    }

    private void UnlockContentOfMissedChests(IEnumerable<BiomeTypes> reachedBefore)
    {
        ChestPlacementConfig placements = _chestManager.Config.GetPlacementConfig();
        var missed =
            from entry in placements.LevelChests
            where entry.LevelType is LevelTypes.Main or LevelTypes.Extra
            from level in entry.LevelPlacements
            where IsWon(entry.LevelType, level.LevelNumber) && !_levelsManager.GetChestReceived(entry.LevelType, level.LevelNumber)
            select (entry.LevelType, level.LevelNumber, level.Chest);
        foreach ((LevelTypes levelType, int id, string chest) in missed)
        {
            UnlockContentOf(chest, ChestPlacement.Level);
            _levelsManager.SetChestReceived(levelType, id);
        }

        List<BiomeTypes> newBiomes = [.. _levelsManager.Config.GetPassedBiomeTypes().Except(reachedBefore)];
        foreach (BiomePlacement biome in placements.BiomeChests.Where(biome => newBiomes.Contains(biome.BiomeType)))
            UnlockContentOf(biome.Chest, ChestPlacement.Biome);
    }

    private void UnlockContentOf(string chest, ChestPlacement placement)
    {
        if (!_chestManager.Config.CanDrawFrom(chest))
            return;

        DropResult drop = _chestManager.DropGenerator.GenerateDrop(_chestManager.Config.GetExpandedPresetFromChest(chest), placement);
        drop.Resources.Clear();
        _chestManager.RewardProcessor.ApplyRewards(drop, placement);
    }

    /// <summary>Skip tickets were retired, and unlock keys lost the blanks at their ends.</summary>
    private void Version126()
    {
        if (_monetizationManager.Config.IsSkipTicketsEnable)
            return;

        if (GameModel.GetStringParam(GameKeys.Shop.LastPurchaseTimestamp, "").Value == "" && GameModel.GetIntParam(GameKeys.Shop.BoughtTotalCount, 0).Value > 0)
            StoredTime.SetBinary(GameKeys.Shop.LastPurchaseTimestamp, Runtime.Current.Clock.UtcNow);

        int tickets = GameModel.AmountOf(GameResourceTypes.SkipTicket);
        if (tickets != 0)
        {
            AddCompensation(GameResourceTypes.HardCurrency, (int)(Config.GetDefaultSkipTicketPrice() * tickets * Config.GetMultiplierForCount(tickets)));
            _customCompensationTextKey = "compensation_popup_descr_key_skipticket";
            GameModel.SetGameResourceParam(GameResourceTypes.SkipTicket, 0);
        }

        if (!IsFirstTime(GameKeys.UntrimmedUnlockKeysMigrated))
            return;

        IEnumerable<string> keys =
            from biome in _coversManager.Config.BiomeConfigs
            from type in (GameContentTypes[])[GameContentTypes.Unique, GameContentTypes.Super, GameContentTypes.Life]
            from key in _chestManager.DropGenerator.Catalog.GetBiomeIds(type, biome.BiomeType) ?? []
            select key.Trim();
        foreach (string key in keys)
            TryToMigrateUntrimmedUnlockState(key);
    }

    /// <summary>A release may give a prize to a level that the player has won before.</summary>
    private void UnlockPrizesOfWonLevels()
    {
        IEnumerable<(string Key, LevelTypes LevelType, int Id)> prizes =
        [
            .. from rule in ConfigAssets.Get<SuperTileManagerConfig>().GetUnlockConfigs()
               where rule.Value.UnlockType == SuperTileUnlockType.Level
               select (rule.Key, rule.Value.UnlockByLevelLevelType, rule.Value.UnlockByLevelLevel),
            .. from rule in ConfigAssets.Get<LifeManagerConfig>().GetUnlockConfigs()
               where rule.Value.UnlockType == LifeUnlockType.Level
               select (rule.Key, rule.Value.UnlockByLevelLevelType, rule.Value.UnlockByLevelLevel),
        ];
        foreach ((string key, LevelTypes levelType, int id) in prizes)
        {
            if (IsWon(levelType, id) && !GameModel.IsUnlocked(key))
                GameModel.SetUnlock(key, UnlockState.Unlocked, "MigrationManager UnlockPrizesOfWonLevels");
        }

        if (_uniqueTilesManager.IsEnabled())
            _uniqueTilesManager.UnlockTilesOfLevels(IsWon);
    }
}
