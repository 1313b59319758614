/*
 * Checks that a dropdown opens scrolled to its current option, closes on a tap elsewhere and
 * reports only what the player picks.
 */
using System.Numerics;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using R3;

namespace Oskavel.Engine.Tests.Ui;

public sealed class DropdownTests
{
    [Fact]
    public void Its_list_opens_on_the_screen_at_the_shown_option_and_reports_only_a_pick()
    {
        using var game = new TestGame();
        Dropdown dropdown = game.AddCanvas()
            .AddDropdown([.. Enumerable.Range(0, 30).Select(index => $"Option {index}")], Theme.Current.QuietButton, Theme.Current.Card);
        dropdown.Node.At(Align.Bottom, new Vector2(300, 60));
        List<int> picked = [];
        dropdown.Picked.Subscribe(picked.Add);
        // Setting the last option silently must add nothing to the picked list.
        dropdown.SetSilently(29);
        game.Step();

        game.Tap(dropdown.Node);
        // A tap near the screen's corner closes the list without a pick, so looking for it then
        // throws.
        game.Tap(Vector2.One);
        Should.Throw<InvalidOperationException>(() => game.Find("Options"));

        game.Tap(dropdown.Node);
        // Option 27 can be tapped only if the list opened near option 29 rather than at its top.
        game.Tap("Option 27");
        picked.ShouldBe([27]);
        dropdown.Node.RequireInChildren<Label>().Text.ShouldBe("Option 27");
    }
}
