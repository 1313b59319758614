/*
 * Checks that the rating question survives a first tap, closes on the second and does not return
 * on the next turn.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Tests.Flow.Game;
using Oskavel.Game.Tests.Ui.Screens;

namespace Oskavel.Game.Tests.Monetization;

public sealed class RateUsTests() : FirstLevelFixture(""" "ads_rateus_on_level": 0, "ads_show_rateus_score": 0 """)
{
    private bool IsAsked => World.FindAll<Button>().Exists(button => button.Object.Name == "No, thanks");

    [Theory]
    [InlineData("Rating 4", "Rate")]
    [InlineData("Rate", "No, thanks")]
    public void The_player_is_asked_once_whatever_the_answer(string first, string second)
    {
        Session.TurnInc();
        Game.Play(Moment);

        // Neither choosing a rating nor pressing Rate without one closes the question.
        Game.Tap(first);
        IsAsked.ShouldBeTrue();
        Game.Tap(second);
        new Player(Game).PlaceWell();

        IsAsked.ShouldBeFalse();
        Session.Turn.Value.ShouldBe(2);
    }
}
