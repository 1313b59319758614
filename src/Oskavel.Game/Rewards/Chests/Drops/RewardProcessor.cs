/*
 * Carries out a drop in two passes: ApplyRewards walks the content map and unlocks the ids one by
 * one, then walks the resource map and hands each amount to its manager. Both passes keep the
 * order of the maps, so a drop that should follow the sorted order has to be sorted before it
 * comes here. A call grants the whole drop and keeps no record of it, so one drop is passed once.
 */
using Oskavel.Engine.App;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Analytics;
using Oskavel.Game.Features.Skills;
using Oskavel.Game.Features.SpecialTiles;
using Oskavel.Game.Monetization;
using Oskavel.Game.Rewards.Chests.Items;

namespace Oskavel.Game.Rewards.Chests.Drops;

/// <summary>Gives the player what a drop holds, at once.</summary>
public sealed class RewardProcessor(MonetizationManager monetizationManager, SkillsManager skillsManager)
{
    public void ApplyRewards(DropResult result, ChestPlacement chestPlacement)
    {
        GameDebug.Log("[RewardProcessor] Unlocking content...");
        foreach (((GameContentTypes type, RarityType rarity), List<string> ids) in result.Content)
        {
            foreach (string id in ids)
                UnlockContent(type, rarity, id);
        }

        GameDebug.Log("[RewardProcessor] Granting resources...");
        foreach ((GameResourceTypes type, int amount) in result.Resources)
            GrantResource(type, amount, $"chest_{chestPlacement}");
    }

    private static void UnlockContent(GameContentTypes type, RarityType rarity, string id)
    {
        GameDebug.Log($"[RewardProcessor:UNLOCK] {type} ({rarity}) → {id}");
        GameModel.SetUnlock(id, UnlockState.Unlocked, unlockSource: "");
        // Read before CountUp, so that analytics gets the number owned without this thing.
        int ownedBefore = GameModel.GetIntParam(GameKeys.Unique.UnlockedTilesCounter, 0).Value;
        GameModel.CountUp(GameKeys.Unique.UnlockedTilesCounter);
        AnalyticsManager.Instance.TrackItem(id, ownedBefore, RewardSourceTypes.Chest);
    }

    private void GrantResource(GameResourceTypes type, int amount, string place)
    {
        GameDebug.Log($"[RewardProcessor:RESOURCE] {type} +{amount}");
        // Taken before the switch because the Add calls change the balance. The income events
        // report the amount together with the total from before it.
        int totalBefore = GameModel.AmountOf(type);
        switch (type)
        {
            case GameResourceTypes.Soft:
                monetizationManager.AddSoft(amount);
                AnalyticsManager.Instance.TrackSoftIncome(amount, totalBefore, place);
                break;
            case GameResourceTypes.HardCurrency:
                monetizationManager.AddHard(amount);
                AnalyticsManager.Instance.TrackHardIncome(amount, totalBefore, place);
                break;
            case GameResourceTypes.SkipTicket:
                monetizationManager.AddSkipTicket(amount);
                AnalyticsManager.Instance.TrackTicketsIncome(amount, totalBefore, place);
                break;
            // Boosters are charges kept by the skills manager, so no income event is sent here and
            // the source travels with the call as a number.
            case GameResourceTypes.ChameleonBooster or GameResourceTypes.EraserBooster or GameResourceTypes.HintBooster or GameResourceTypes.StashBooster:
                skillsManager.AddCharges(type, amount, (int)RewardSourceTypes.Chest);
                break;
            default:
                // A type without a case is logged and passed over, and the loop in ApplyRewards
                // goes on with the next resource.
                Log.Warning($"Unsupported resource type: {type}");
                break;
        }
    }
}
