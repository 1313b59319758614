/*
 * Checks the credits popup against remote settings: readable credits are shown, others give way to
 * the built-in ones, and a switch removes the button. Each test starts its own game, because the
 * settings must be there at the start.
 */
using Oskavel.Engine.Ui;
using Oskavel.Game.Ui.Screens;

namespace Oskavel.Game.Tests.Ui.Screens;

public sealed class CreditsTests
{
    /// <summary>
    /// The quotes are escaped because this text is placed inside another JSON string. The null
    /// chapter must be passed over, and the role comes before the name.
    /// </summary>
    private const string Remote = """{\"Chapters\": [null, {\"Tittle\": \"Music\", \"Persons\": [{\"Name\": \"Ada\", \"Role\": \"Flute\"}]}]}""";

    [Theory]
    [InlineData(Remote, "Credits,Music,Flute,Ada")]
    [InlineData("{nothing", "Credits,Oskavel,")]
    [InlineData("", "Credits,Oskavel,")]
    public void Remote_credits_count_when_they_can_be_read(string remote, string shown)
    {
        using var fixture = new FirstLevel($"\"credits_data\": \"{remote}\"");
        fixture.Credits.ShouldStartWith(shown);
        // Broken text is reported as an error, which has to be expected here; empty text falls
        // back silently.
        if (remote == "{nothing")
            fixture.Game.ExpectErrors("credits_data can't be read");
    }

    [Fact]
    public void They_can_be_switched_off()
    {
        using var fixture = new FirstLevel("\"credits_enabled\": 0");
        fixture.HasCreditsButton.ShouldBeFalse();
    }

    private sealed class FirstLevel(string settings) : FirstLevelFixture(settings)
    {
        public bool HasCreditsButton
        {
            get
            {
                Popups.Open<SettingsPopupBase>();
                Game.Play(Moment);
                return IsSeen("Credits");
            }
        }

        public string Credits
        {
            get
            {
                // Also opens the settings popup, without which there is no button to tap.
                HasCreditsButton.ShouldBeTrue();
                Game.Tap("Credits");
                Game.Play(2 * Moment);
                return string.Join(',', World.Require<CreditsPopup>().Object.GetAllInChildren<Label>().Select(label => label.Text));
            }
        }
    }
}
