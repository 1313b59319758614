/*
 * Sums up the rewards of a locked area in pooled rows and tells the caller which cells hold them.
 * ProcessRewards collects the effects, fills a row for each kind in order of priority, then one
 * for each key group, and returns the cells by kind. Rows are kept by key until Clear gives them
 * back to the pool, so a second call without Clear updates the rows it meets again and leaves the
 * others standing.
 */
using System.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Pools;
using Oskavel.Game.Features.BoardEffects.Kinds;
using Oskavel.Game.Features.BoardEffects.Looks;
using Oskavel.Game.Features.BoardEffects.Views;

namespace Oskavel.Game.Features.BoardEffects.Items.Locks;

/// <summary>Lists the rewards that lie in a locked area: one row for each kind, and one for each group of keys.</summary>
public sealed class LockedAreaRewardView : Component
{
    private static readonly EffectTypes[] EffectsPriority =
        [EffectTypes.ScoreAdd, EffectTypes.TilesAdd, EffectTypes.HardAdd, EffectTypes.SoftAdd, EffectTypes.KeysForLocks];

    private readonly Dictionary<string, FlagForLocksRewardView> _rewardViews = [];

    public required UiNode RewardLayout { get; init; }

    /// <summary>Returns the cells of the area that hold each kind of reward.</summary>
    public Dictionary<EffectTypes, List<Hex>> ProcessRewards(IReadOnlyList<Hex> area)
    {
        // Each reward brings its own cell along, so a cell with two effects of one kind is listed
        // twice in the result.
        List<(Hex Hex, EffectBase Effect)> rewards =
            [.. area.SelectMany(hex => hex.Effects.Where(effect => effect is not ISubGroupedBoardEffect).Select(effect => (hex, effect)))];
        RewardLayout.SetActive(rewards.Count > 0);

        // Only countable effects can be summed into a row, but the returned cells cover the others
        // too.
        List<EffectBase> counted = [.. rewards.Select(reward => reward.Effect).Where(effect => effect is ICountableBoardEffect)];
        foreach (IGrouping<EffectTypes, EffectBase> kind in counted.GroupBy(effect => effect.EffectType).OrderBy(kind => Rank(kind.Key)))
        {
            // Keys are left to the loop below, since one sum would mix keys of different groups.
            if (kind.Key != EffectTypes.KeysForLocks)
                ShowRow($"{kind.Key}", kind, ConfigAssets.Get<ItemsConfig>().GetItemSpriteForEffect(kind.Key), $"{kind.Key}");
        }

        foreach (IGrouping<int, KeysForLocksEffect> keys in counted.OfType<KeysForLocksEffect>().GroupBy(keys => keys.GetGroupId()))
            ShowRow($"key_{keys.Key}", keys, ConfigAssets.Get<ColorsConfig>().GetKey(keys.Key), $"{keys.Key}");

        return rewards.GroupBy(reward => reward.Effect.EffectType, reward => reward.Hex).ToDictionary(kind => kind.Key, kind => kind.ToList());
    }

    public void Clear()
    {
        foreach (FlagForLocksRewardView row in _rewardViews.Values)
            row.ReturnToPool();
        _rewardViews.Clear();
        RewardLayout.SetActive(false);
    }

    /// <summary>
    /// A kind that isn't listed gets 5, one past the last index, and so comes after the listed
    /// ones.
    /// </summary>
    private static int Rank(EffectTypes type) => EffectsPriority.Contains(type) ? Array.IndexOf(EffectsPriority, type) : EffectsPriority.Length;

    private void ShowRow(string key, IEnumerable<EffectBase> effects, Sprite? sprite, string spriteName)
    {
        if (!_rewardViews.TryGetValue(key, out FlagForLocksRewardView? row))
        {
            row = _rewardViews[key] = Pool.Instance.CreateObject(ItemTemplatesUi.RewardRow, RewardLayout)!;
            row.Object.LocalScale = Vector3.One;
            if (sprite != null)
                row.SetSprite(sprite);
            else
                GameDebug.LogError($"Sprite for {spriteName} not found");
        }

        // Amounts of 2 and 3 on two cells give one row with 5. The cast holds because callers pass
        // countable effects only.
        row.SetCount(effects.Cast<ICountableBoardEffect>().Sum(effect => effect.GetAmount()));
    }
}
