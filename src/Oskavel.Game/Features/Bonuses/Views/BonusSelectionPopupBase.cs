using Oskavel.Engine.App;
using Oskavel.Engine.Storage;
using Oskavel.Engine.Streams;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Layout;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Analytics;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Flow;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sounds;
using Oskavel.Game.Ui.Framework.Popups;
using Oskavel.Game.Ui.Framework.Widgets;
using R3;

namespace Oskavel.Game.Features.Bonuses.Views;

/// <summary>
/// Offers up to three bonuses. The first pick is free, and each further one costs an advertisement, unless it is paid for already.
/// However it is closed, its result lists what was picked until then. Each skin has its own.
/// </summary>
public abstract class BonusSelectionPopupBase : PopupWithDataAndResult<BonusSelectionPopupArgs, BonusSelectionPopupResult?>
{
    public const string AdditionalBonusPlace = "ad_rewarded_additional_bonus";

    protected const int MostBonuses = 3;

    private readonly List<int> _acquiredBonusIndices = [];
    private readonly EventStream<Bonus> _onTaken = new();
    private IReadOnlyList<Bonus> _currentData = [];
    private Label _hint = null!;
    private Button _skipButton = null!;
    private int _rewardedBonusesMaxCount;
    private bool _isPicking;

    public override BonusSelectionPopupResult Result => new([.. _acquiredBonusIndices], NeedInterstitial);

    /// <summary>The biome in which the bonuses are shown.</summary>
    public BiomeTypes Biome { get; private set; }

    /// <summary>The first gift is free, so it can't be skipped.</summary>
    protected internal override Button? WayOut => _skipButton;

    /// <summary>Raised for each pick. It is applied when the popup has closed.</summary>
    public Observable<Bonus> OnTaken => _onTaken;

    protected bool HasPicked => _acquiredBonusIndices.Count > 0;

    protected virtual bool NeedInterstitial => true;

    /// <summary>After the first pick: whether another one costs nothing.</summary>
    private bool IsNextPaid => BonusOffer.PaidPicks >= _acquiredBonusIndices.Count;

    public override Type GetViewType() => typeof(BonusSelectionPopupBase);

    public IReadOnlyList<Bonus> GetCurrentBonuses() => _currentData;

    /// <summary>Takes one bonus and closes.</summary>
    public void AutoSelectBonus(int index)
    {
        if (CanTake(index))
            Acquire(index);
        Close();
    }

    /// <summary>Overrides call the base first.</summary>
    public override void SetData(BonusSelectionPopupArgs data)
    {
        _currentData = [.. data.Bonuses.Take(MostBonuses)];
        _rewardedBonusesMaxCount = Math.Max(data.RewardBonusesMaxCount, BonusOffer.PaidPicks);
        Biome = Runtime.Current.World.Require<GameManager>().Session.Value?.Biome.Value ?? BiomeTypes.Standard;
        _acquiredBonusIndices.Clear();
        _hint.Text = Localization.LocalizeCode("bonus_selection_first");
        _skipButton.Object.SetActive(false);
        foreach (Bonus bonus in _currentData.Where(static bonus => bonus.IsAds))
            AnalyticsManager.Instance.TrackRewardedOffer(bonus.AdPlace);
    }

    /// <summary>Builds the card with its hint and its skip button, and returns its place for the items and the place of that button.</summary>
    protected (UiNode Items, UiNode Footer) AddFrame(UiNode root, float itemHeight)
    {
        const float Width = MostBonuses * BonusFace.Pitch;
        UiNode card = AddCard(root, Localization.LocalizeCode("bonus_selection_title"), Width + 56, closes: false);
        UiNode items = card.AddChild(new UiNode("Gifts") { SizeDelta = new(Width - 24, itemHeight) });
        UiNode footer = card.AddRow("Footer", spacing: 24);
        footer.Add<LayoutItem>(static item => item.PreferredHeight = 64); // The card keeps its size when the skip button appears.
        _hint = footer.AddText("");
        (_hint.FitsRoom, _hint.Wraps) = (true, false);
        _skipButton = footer.AddButton(
            Localization.LocalizeCode("bonus_selection_skip"), Close, Theme.Current.QuietButton with { Size = new(220, 64) });
        return (items, footer);
    }

    /// <summary>Takes a bonus, if need be for an advertisement. Picks are ignored while another is under way.</summary>
    protected async Task Pick(int index)
    {
        if (_isPicking || !CanTake(index))
            return;

        _isPicking = true;
        try
        {
            if (HasPicked && !IsNextPaid)
            {
                if (await WatchAsync(AdditionalBonusPlace) != true)
                    return;
                BonusOffer.PaidPicks++;
            }

            Take(index);
            SoundManager.Instance.PlaySound(SoundPlacements.BONUS_TAKEN);
            bool isLast = _acquiredBonusIndices.Count > _rewardedBonusesMaxCount || _acquiredBonusIndices.Count == _currentData.Count;
            Task showing = _rewardedBonusesMaxCount > 0 ? ShowTaken(index) : Task.CompletedTask;
            if (!isLast)
                OfferRest(); // At once, since no other card is free any more.
            await showing;
            if (isLast)
                Close();
        }
        finally
        {
            _isPicking = false;
        }
    }

    protected void Take(int index)
    {
        Acquire(index);
        var record = new Dictionary<string, string>
        {
            ["offer1"] = NameOf(0),
            ["offer2"] = NameOf(1),
            ["offer3"] = NameOf(2),
            ["choice"] = NameOf(index),
        };
        CompletePickRecord(record);
        AnalyticsManager.Instance.TrackGiftScreenResult(Json.Write(record));

        string NameOf(int offer) => _currentData.ElementAtOrDefault(offer)?.GetAnalyticsName() ?? "";
    }

    /// <summary>Adds the members that only this skin sends to the analytics record of a pick.</summary>
    protected virtual void CompletePickRecord(Dictionary<string, string> record)
    {
    }

    /// <summary>The popup goes on when the task completes.</summary>
    protected abstract Task ShowTaken(int index);

    /// <summary>Shows the bonuses that are left.</summary>
    /// <param name="isForAds">The next pick costs an advertisement.</param>
    protected abstract void ShowRest(bool isForAds);

    private void Acquire(int index)
    {
        _acquiredBonusIndices.Add(index);
        _onTaken.Raise(_currentData[index]);
    }

    private bool CanTake(int index) => IsOpen && index >= 0 && index < _currentData.Count && !_acquiredBonusIndices.Contains(index);

    private void OfferRest()
    {
        _hint.Text = Localization.LocalizeCode("bonus_selection_more");
        _wayOut.ShowAfter(ConfigAssets.Get<BonusManagerConfig>().SkipButtonDelay, _skipButton);
        if (!IsNextPaid)
            AnalyticsManager.Instance.TrackRewardedOffer(AdditionalBonusPlace);
        ShowRest(isForAds: !IsNextPaid);
    }
}
