/*
 * Checks payments, rewards that fly to their counter, rewarded and interstitial advertisements,
 * and the button and pause that go with them. The constructor starts the first level and counts
 * watched advertisements in _watched, while Ask collects the answers to reward requests in
 * _answers. Comparing the two tells a reward paid by a ticket from one earned by watching.
 */
using System.Numerics;
using Oskavel.Engine.Ui;
using Oskavel.Game.Core;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Monetization;
using Oskavel.Game.Tests.Scenes;
using R3;

namespace Oskavel.Game.Tests.Monetization;

/// <summary>The player's wallet, and the advertisements that are offered instead of paying.</summary>
public sealed class MonetizationTests : IDisposable
{
    private const string Place = "ad_rewarded_tiles";

    private readonly TestGame _game = new();
    private readonly MonetizationManager _manager;
    private readonly List<bool> _answers = [];
    private int _watched;

    public MonetizationTests()
    {
        _manager = _game.StartFirstLevel().Require<MonetizationManager>();
        _manager.RewardedShown.Subscribe(_ => _watched++);
    }

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Only_who_has_enough_can_pay()
    {
        int missing = 0;
        _manager.GetResourceNotEnoughObservable(GameResourceTypes.Soft).Subscribe(_ => missing++);
        _manager.AddSoft(10);
        _manager.TryToPay(GameResourceTypes.Soft, 11, "").ShouldBeFalse();
        Owned(GameResourceTypes.Soft).ShouldBe(10);
        _manager.TryToPay(GameResourceTypes.Soft, 10, "").ShouldBeTrue();
        Owned(GameResourceTypes.Soft).ShouldBe(0);
        missing.ShouldBe(1);
        // Taking 50 from an empty wallet leaves 0, not a debt. The shortage signal was counted
        // before this, and came once, from the refused payment of 11.
        _manager.AddSoft(-50);
        Owned(GameResourceTypes.Soft).ShouldBe(0);
    }

    [Theory]
    [InlineData(GameResourceTypes.Soft, 25, false)]
    [InlineData(GameResourceTypes.HardCurrency, 25, false)]
    [InlineData(GameResourceTypes.SkipTicket, 3, false)]
    [InlineData(GameResourceTypes.Soft, 25, true)]
    public void What_is_earned_is_there_when_it_has_flown_to_its_counter(GameResourceTypes type, int amount, bool silent)
    {
        _game.Runtime.World.Require<GameManager>().SilentResourcesCollect = silent;
        _manager.AddResourceWithMovingPoints(type, amount, new Vector2(0.5f), "test");
        // In silent mode the amount is there at once; otherwise it arrives during the three
        // seconds. The second check also shows that silent mode does not add it twice.
        Owned(type).ShouldBe(silent ? amount : 0);
        _game.Play(3);
        Owned(type).ShouldBe(amount);
    }

    [Theory]
    [InlineData(AdsModes.Full, 3.5f, true)]
    [InlineData(AdsModes.Silent, 0, true)]
    [InlineData(AdsModes.Off, 0, false)]
    [InlineData(AdsModes.Dev, 0, false)]
    public void A_request_is_answered_in_every_mode(AdsModes mode, float seconds, bool isEarned)
    {
        _manager.SetAdsMode(mode);
        Ask();
        _game.Play(seconds);
        // Comparing the whole list proves that there was exactly one answer, also in the modes
        // that refuse.
        _answers.ShouldBe([isEarned]);
        _watched.ShouldBe(isEarned ? 1 : 0);

        Task interstitial = _manager.ShowInterstitialAsync("ad_interstitial_lvlend");
        interstitial.IsCompletedSuccessfully.ShouldBeTrue();
    }

    [Fact]
    public void Tickets_are_spent_before_advertisements_are_watched()
    {
        GameModel.SetGameResourceState(GameResourceTypes.SkipTicket, true);
        GameModel.SetGameResourceParam(GameResourceTypes.SkipTicket, 2);
        for (int left = 1; left >= 0; left--)
        {
            Ask();
            Owned(GameResourceTypes.SkipTicket).ShouldBe(left);
        }

        // With no ticket left, the third request turns to an advertisement that has not finished.
        // That is why there are still two answers and nothing watched.
        Ask();
        _answers.ShouldBe([true, true]);
        _watched.ShouldBe(0);
    }

    /// <summary>
    /// The level end is enabled from progress 1 and the super tile from 3. The other places stay
    /// off even at 9, an unknown name included. CanShowInterstitial is false in this game even
    /// where the rule is on.
    /// </summary>
    [Theory]
    [InlineData("ad_interstitial_lvlend", 0, false)]
    [InlineData("ad_interstitial_lvlend", 1, true)]
    [InlineData("ad_interstitial_lvlstart", 9, false)]
    [InlineData("ad_interstitial_supertile", 2, false)]
    [InlineData("ad_interstitial_supertile", 3, true)]
    [InlineData("ad_interstitial_bonus", 9, false)]
    [InlineData("somewhere", 9, false)]
    public void Each_place_has_its_own_rule(string place, int progress, bool isOn)
    {
        GameModel.SetIntParam(GameKeys.Progress, progress);
        _manager.IsInterstitialEnabledInConfig(place).ShouldBe(isOn);
        _manager.CanShowInterstitial(place).ShouldBeFalse();
    }

    [Fact]
    public void A_button_says_what_its_reward_takes()
    {
        UiNode node = _game.AddCanvas();
        UiNode ticket = node.AddChild("ticket"), film = node.AddChild("film"), wait = node.AddChild("wait");
        Button button = node.AddChild("button").Add<Button>();
        var handler = node.Add(new RewardedHandler
        {
            MainButton = button,
            StateConfigs = new Dictionary<RewardedHandler.States, Engine.Scenes.SceneObject>
            {
                [RewardedHandler.States.Skip] = ticket,
                [RewardedHandler.States.Ads] = film,
                [RewardedHandler.States.AdsWaiting] = wait,
            },
        });
        handler.SetPlacement(Place);
        Seen().ShouldBe("film, can be pressed");

        // Owning a ticket is not enough: the button keeps offering the film until the ticket
        // resource is switched on as well.
        GameModel.SetGameResourceParam(GameResourceTypes.SkipTicket, 1);
        Seen().ShouldBe("film, can be pressed");
        GameModel.SetGameResourceState(GameResourceTypes.SkipTicket, true);
        Seen().ShouldBe("ticket, can be pressed");

        // The request is left unanswered, so the button waits and cannot be pressed. Hiding the
        // node in that state must make it pressable again.
        _manager.ShowRewardedAsync(Place);
        GameModel.SetGameResourceParam(GameResourceTypes.SkipTicket, 0);
        Seen().ShouldBe("wait");
        node.SetActive(false);
        button.IsInteractable.ShouldBeTrue();

        string Seen()
        {
            // Time is played first so that the handler can catch up. Joining the names of the
            // active roots makes a check fail if two of them show together.
            _game.Play(1.1f);
            string roots = string.Join(", ", new[] { ticket, film, wait }.Where(root => root.IsActive).Select(root => root.Name));
            return button.IsInteractable ? $"{roots}, can be pressed" : roots;
        }
    }

    [Fact]
    public void Time_stands_still_until_a_passage_is_answered()
    {
        Passage passage = _game.Runtime.World.Scene.Add("Passage").Add<Passage>();
        // A second start cancels the first task, so a passage has one waiting caller at a time.
        Task<bool> first = passage.StartPassage(), second = passage.StartPassage();
        first.IsCanceled.ShouldBeTrue();
        _game.Runtime.Clock.Scale.ShouldBe(0);
        passage.CompletePassage(true);
        second.IsCompletedSuccessfully.ShouldBeTrue();
        _game.Runtime.Clock.Scale.ShouldBe(1);
    }

    /// <summary>
    /// Runs up to the first unfinished await, so an answer that is ready at once is in the list
    /// before Ask returns. A pending one is added later, while the test goes on.
    /// </summary>
    private async void Ask() => _answers.Add(await _manager.GetRewardedAsync(Place));

    private static int Owned(GameResourceTypes type) => GameModel.GetGameResourceParam(type, 0).Value;

    private sealed class Passage : PassageBase;
}
