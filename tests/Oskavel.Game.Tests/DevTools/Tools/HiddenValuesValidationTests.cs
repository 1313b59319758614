/*
 * Overrides one authored price remotely and expects exactly one result, naming the field, its file
 * and the remote key, so no other shipped value may count as hidden.
 */
using Oskavel.Game.DevTools.Tools.Validation;
using Oskavel.Game.Tests.Scenes;

namespace Oskavel.Game.Tests.DevTools.Tools;

public sealed class HiddenValuesValidationTests
{
    [Fact]
    public void An_authored_value_without_effect_is_named_with_the_remote_setting_that_hides_it()
    {
        using var game = new TestGame();
        game.StartGame(new StartConditions { Settings = "\"gallery_roll_price\": 30" });

        new HiddenValuesValidation().Run().ShouldHaveSingleItem().Message
            .ShouldBe("RollPrice in content/config/AdvancedGalleryConfig.json is hidden by gallery_roll_price");
    }
}
