/*
 * Offers coins for a rewarded advertisement as long as stored charges remain. The stored charge
 * drives what is visible, and a click runs TakeAsync, which waits for the advertisement, pays out
 * and then updates the stored counters. The amount is computed from those counters, so its text is
 * written again when the component is enabled and after each bag.
 */
using System.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Reactive;
using Oskavel.Game.Monetization;
using R3;

namespace Oskavel.Game.Ui.Screens.Hud.Controls;

/// <summary>A bag of coins for an advertisement, a few times after each level that is won.</summary>
public sealed class SoftRewardButton : Component
{
    public const string Place = "ad_rewarded_soft_talents";

    private readonly CompositeDisposable _compositeDisposable = new();
    [Peer] private MonetizationManager _monetizationManager = null!;
    /// <summary>
    /// Keeps a second click from starting another advertisement while one is awaited.
    /// </summary>
    private bool _isWatching;

    public required SceneObject VisualRoot { get; init; }

    /// <summary>Shows while there is a bag to take.</summary>
    public required SceneObject ActiveRoot { get; init; }

    /// <summary>Shows in its place; null for nothing.</summary>
    public SceneObject? InActiveRoot { get; init; }

    public required Button RewardButton { get; init; }

    public required Label RewardText { get; init; }

    public required Label RewardChargesCountText { get; init; }

    /// <summary>What the next bag holds. It grows with each one, and with the levels that are won.</summary>
    public int GetRewardCount()
    {
        MonetizationManagerConfig config = _monetizationManager.Config;
        // With a base of 100, 10 per use and 5 per progress, 2 uses and a progress of 7 give 100 +
        // 20 + 35 = 155. A remote maximum of 120 cuts that to 120.
        int count = config.SoftBagRewardBaseCount
            + Stored(GameKeys.Monetization.SoftBagUsageCount) * config.SoftBagRewardPerUse
            + Stored(GameKeys.Progress) * config.SoftBagRewardPerProgress;
        // A missing remote value counts as 0, and anything below 1 means no maximum.
        int most = QuendleExt.Remote?.game_add_soft_popup_max_value ?? 0;
        return most < 1 ? count : Math.Clamp(count, 0, most);
    }

    protected override void OnEnable()
    {
        RewardText.Text = $"+{GetRewardCount()}";
        VisualRoot.SetActive(Stored(GameKeys.Monetization.AdsMode) != (int)AdsModes.Off);
    }

    protected override void OnStart()
    {
        RewardButton.Clicked.Subscribe(_ => TaskUtils.AvoidUnobserved(TakeAsync())).AddTo(_compositeDisposable);
        var bag = ActiveRoot.Add<Group>();
        GameModel.GetIntParam(GameKeys.Monetization.SoftBagCharge, 0).Subscribe(charge =>
        {
            bag.Show(charge > 0);
            InActiveRoot?.SetActive(charge < 1);
            RewardChargesCountText.Text = $"{charge} / {_monetizationManager.Config.SoftBagMaxCharge}";
        }).AddTo(_compositeDisposable);
    }

    protected override void OnDestroy() => _compositeDisposable.Dispose();

    private async Task TakeAsync()
    {
        if (_isWatching || Stored(GameKeys.Monetization.SoftBagCharge) < 1)
            return;

        // Fixed before the wait and before the usage count rises, since that would already give
        // the amount of the next bag.
        int reward = GetRewardCount();
        _isWatching = true;
        bool isWatched = await _monetizationManager.GetRewardedAsync(Place);
        _isWatching = false;
        if (!isWatched)
            return;

        _monetizationManager.AddResourceWithMovingPoints(GameResourceTypes.Soft, reward, new Vector2(0.5f), "soft_bag");
        // Counted only after a watched advertisement, so one that is broken off costs no charge
        // and does not raise the next amount.
        Add(GameKeys.Monetization.SoftBagUsageCount, 1);
        Add(GameKeys.Monetization.SoftBagCharge, -1); // There may be more by now than before the advertisement.
        RewardText.Text = $"+{GetRewardCount()}";
    }

    private static int Stored(string key) => GameModel.GetIntParam(key, 0).Value;

    private static void Add(string key, int change) => GameModel.SetIntParam(key, Stored(key) + change);
}
