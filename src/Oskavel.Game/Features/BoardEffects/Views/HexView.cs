/*
 * Turns the effects of one cell into pooled items and keeps them in step with it. Init subscribes
 * to the cell's changes, removals and state; a change runs UpdateHex, which rebuilds the items if
 * the number of effects may differ, then passes on the locked area and the counts. A rebuild gives
 * the old items back, takes templates from the items config and files each new item under its
 * effect's key, through which labels and flag removal find it later. Clear ends this until another
 * Init.
 */
using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Pools;
using Oskavel.Game.Features.BoardEffects.Items;
using Oskavel.Game.Features.BoardEffects.Kinds;
using Oskavel.Game.Ui.Framework;
using R3;

namespace Oskavel.Game.Features.BoardEffects.Views;

/// <summary>Shows one cell with effects: its ground, and an item for each effect on the board or on the screen.</summary>
[Order(FrameOrder.PlacedThroughCameras)]
public sealed partial class HexView : Component
{
    private readonly CompositeDisposable _compositeDisposable = new();
    /// <summary>
    /// Held by effect key. One key can have two items, since a flag gets both a model and an item
    /// on the screen.
    /// </summary>
    private readonly OrderedMap<string, List<HexViewItem>> _items = new();
    private readonly ItemsConfig _itemsConfig = ConfigAssets.Get<ItemsConfig>();
    [Peer] private GridBehaviour _gridBehaviour = null!;
    /// <summary>
    /// The number of own and placing effects at the last rebuild. It lets UpdateHex notice a
    /// difference even when told that only amounts changed.
    /// </summary>
    private int _effectsShown;
    /// <summary>
    /// Remembers the last value passed to EnableBounds, which each rebuild applies again.
    /// </summary>
    private bool _areBoundsEnabled = true;

    /// <summary>The outline of the cell.</summary>
    public required SceneObject VisualRoot { get; init; }

    /// <summary>The ground below rewards.</summary>
    public required SceneObject BoundsModifierRoot { get; init; }

    /// <summary>The ground of a cell in a locked area.</summary>
    public required SceneObject LockedGround { get; init; }

    public required SceneObject LocksRoot { get; init; }

    /// <summary>The parent of the reward models, which stand in a circle.</summary>
    public required SceneObject ModifiersRoot { get; init; }

    public required IReadOnlyList<StateConfig> StateConfigs { get; init; }

    public required AuthoredTween ScaleAnimation { get; init; }

    public required BoardEffectsRewardsUi3d RewardsUi3d { get; init; }

    public Hex Hex { get; private set; } = null!;

    private IEnumerable<EffectBase> AllEffects => Hex.Effects.Concat(Hex.PlacingEffects);

    public void Init(Hex hex, UICanvas canvas, Camera camera)
    {
        (Hex, _canvas, _gameCamera) = (hex, (UiNode)canvas.Object, camera);
        RewardsUi3d.Init(hex, _itemsConfig);
        hex.OnEffectsChangedAsObservable().Subscribe(UpdateHex).AddTo(_compositeDisposable);
        hex.OnEffectRemovedAsObservable().Subscribe(ProcessRemove).AddTo(_compositeDisposable);
        // Runs before the subscription to the state, so the items are built when a state is first
        // handled.
        UpdateHex(effectsCountChanged: true);
        hex.State.Subscribe(state =>
        {
            foreach (StateConfig config in StateConfigs)
                config.Root.SetActive(config.State == state);
            if (state == Hex.States.GatheringEffects && hex.Effects.Count > 0)
                Pool.Instance.CreateObject(ConfigAssets.Get<BoardEffectsMainViewConfig>().CollectFx, Pool.Instance.Object, Object.Position, Quaternion.Identity);
        }).AddTo(_compositeDisposable);
    }

    /// <summary>Shows the cell as it is now. A mere change of counts keeps the items, since hundreds of cells may count each turn.</summary>
    public void UpdateHex(bool effectsCountChanged)
    {
        if (effectsCountChanged || _effectsShown != Hex.Effects.Count + Hex.PlacingEffects.Count)
            CreateItems();
        // Follows the rebuild, since fresh items know neither their area nor their amounts.
        SetupLockedAreas();
        SetCountLabels();
    }

    /// <summary>Lets the cell shrink away with all that lies on it, or grow back.</summary>
    public void EnableEffects(bool isEnabled)
    {
        if (isEnabled)
            ScaleAnimation.Play();
        else
            ScaleAnimation.PlayBackwards();
    }

    public void EnableBounds(bool isEnabled)
    {
        _areBoundsEnabled = isEnabled;
        // Reads whether the locked ground is active, so a rebuild has to set that ground before it
        // calls this.
        VisualRoot.SetActive(isEnabled && !LockedGround.ActiveSelf && Hex.HasEffects());
    }

    public void PlayAppearAnimations()
    {
        ScaleAnimation.Object.LocalScale = Vector3.Zero;
        ScaleAnimation.Play();
    }

    /// <summary>Returns the items to the pool and stops following the cell.</summary>
    public void Clear()
    {
        // Disposes the subscriptions but leaves the container usable for another Init, whereas
        // Dispose in OnDestroy ends it for good.
        _compositeDisposable.Clear();
        ReturnItems();
        DestroyUiRoot();
    }

    protected override void OnDestroy() => _compositeDisposable.Dispose();

    private static bool IsFlag(EffectBase effect) => effect is FlagForLocksEffect or FlagForLocksTurnEffect;

    private void ReturnItems()
    {
        foreach ((_, List<HexViewItem> items) in _items)
            items.ForEach(static item => item.ReturnToPool());
        _items.Clear();
    }

    private void CreateItems()
    {
        // Items go back to the pool before the root on the screen is destroyed, because the screen
        // items hang below that root.
        ReturnItems();
        DestroyUiRoot();
        _effectsShown = Hex.Effects.Count + Hex.PlacingEffects.Count;
        EffectBase? flag = Hex.Effects.FirstOrDefault(IsFlag);
        if (flag == null)
            _subGroupedHexes = [];
        bool isInLockedArea = Hex.HasSubGroupedEffect();
        LockedGround.SetActive(isInLockedArea);
        BoundsModifierRoot.SetActive(!isInLockedArea && Hex.HasEffects() && !Hex.IsLocked);
        EnableBounds(_areBoundsEnabled);
        // A cell in a locked area gets no items for its effects, apart from the flag if it carries
        // one.
        if (!isInLockedArea)
        {
            foreach (EffectBase effect in AllEffects)
                CreateItemsForEffect(effect);
        }

        if (flag != null)
        {
            TryCreateEffect(flag, _itemsConfig.GetHexViewItem3dForEffect(flag.EffectType), isUi: false);
            TryCreateEffect(flag, _itemsConfig.GetHexViewItemUiForEffect(flag.EffectType), isUi: true);
        }

        Position3dEffects();
    }

    private void CreateItemsForEffect(EffectBase effect)
    {
        // A second effect with the same key gets no item of its own, only a warning; its amount
        // still counts in the shared label.
        if (_items.ContainsKey(effect.GetEffectKey()))
            GameDebug.LogWarning($"BoardEffectsHexView multiple effects on one hex: {effect.GetEffectKey()}");
        else
            TryCreateEffect(effect, _itemsConfig.GetHexViewItemForEffectByPriority(effect.EffectType, out bool isUi), isUi);
    }

    private void TryCreateEffect(EffectBase effect, ITemplate<HexViewItem>? template, bool isUi)
    {
        if (template == null)
            return;

        bool isLock = effect is ILockBoardEffect;
        // Locks and rewards have separate parents, on the board and on the screen. The two getters
        // build their objects on first use, so a cell that shows only models does not create them.
        SceneObject parent = isUi ? isLock ? GetUiRoot().Container : GetRewardsUi().Container : isLock ? LocksRoot : ModifiersRoot;
        HexViewItem item = Pool.Instance.CreateObject(template, parent)!;
        if (isLock)
            item.Object.MoveToBack();
        // A pooled item may still carry the scale of its last use.
        item.Object.LocalScale = Vector3.One;
        item.Init(effect);
        if (!_items.TryGetValue(effect.GetEffectKey(), out List<HexViewItem>? items))
            _items.Add(effect.GetEffectKey(), items = []);
        items.Add(item);
    }

    private void Position3dEffects()
    {
        int count = ModifiersRoot.Children.Count;
        // One model stands in the middle, two start on the X axis, more on the Z axis, and the
        // loop turns this first place about the vertical axis in equal steps. With the default
        // radius of 0.5, two models stand at X 0.5 and -0.5, while four stand 90 degrees apart.
        Vector3 first = (count == 1 ? Vector3.Zero : count == 2 ? Vector3.UnitX : Vector3.UnitZ) * _itemsConfig.Ui3dLayoutRadius;
        for (int i = 0; i < count; i++)
            ModifiersRoot.Children[i].LocalPosition = Vector3.Transform(first, Rotations.Euler(0, i * 360f / count, 0));
    }

    /// <summary>Effects with the same key share their items, which show the sum.</summary>
    private void SetCountLabels()
    {
        foreach (IGrouping<string, EffectBase> same in AllEffects.Where(static effect => effect is ICountableBoardEffect).GroupBy(static effect => effect.GetEffectKey()))
        {
            // Effects without a template, or hidden by a locked area, have no items to label.
            if (!_items.TryGetValue(same.Key, out List<HexViewItem>? items))
                continue;

            int count = same.Cast<ICountableBoardEffect>().Sum(static effect => effect.GetAmount());
            // The maximum is the largest one, not a sum: amounts 2 and 3 with maxima 4 and 6 are
            // passed on as 5 and 6. The appended zero keeps Max from throwing when no effect in
            // the group has a maximum.
            int max = same.OfType<IMaxCountBoardEffect>().Select(static effect => effect.GetMaxAmount()).Append(0).Max();
            int last = same.OfType<ILastAmountBoardEffect>().Sum(static effect => effect.GetLastAmount());
            foreach (HexViewItem item in items)
            {
                (item as ICountableHexViewItem)?.SetCountLabel(count);
                (item as IMaxCountHexViewItem)?.SetCountLabel(count, max, last);
            }
        }
    }

    /// <summary>An object that is shown only in one state of the cell.</summary>
    public sealed record StateConfig(Hex.States State, SceneObject Root);
}
