/*
 * Runs the developer validator inside a started game and reads the popup it opens. A run waits
 * before it checks anything, then gathers the results that were added by hand and those of the
 * features' validations. Without results it shows a DevCommonPopup, otherwise a ValidatorPopup
 * whose list can be shared as a file. Tests replace Validator.Instance.Features after the game has
 * started, and Faulty supplies a check with a chosen outcome.
 */
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.DevTools.Menu;
using Oskavel.Game.DevTools.Menu.Popups;
using Oskavel.Game.DevTools.Tools.Hexes;
using Oskavel.Game.DevTools.Tools.Validation;
using Oskavel.Game.Features;
using Oskavel.Game.Tests.Features.Production;
using Oskavel.Game.Tests.Features.SuperTiles;
using Oskavel.Game.Tests.Scenes;

namespace Oskavel.Game.Tests.DevTools.Tools;

public sealed class ValidatorTests
{
    /// <summary>
    /// Slightly longer than the wait before a run reports. The restart test brackets that wait: no
    /// popup 1.5 seconds after the press, but one after 2.1.
    /// </summary>
    private const float Delay = 2.1f;

    private static readonly LaunchOptions Developer = new() { IsDeveloperMode = true };

    [Fact]
    public void A_player_gets_no_tool()
    {
        using var game = new TestGame();
        World world = game.StartGame(new StartConditions { RunsValidator = true });
        // The full delay has to pass, or a popup that was merely late would look like an absent
        // tool.
        game.Play(Delay);

        world.Find<Validator>(includeInactive: true).ShouldBeNull();
        world.Find<GridInGameTools>(includeInactive: true).ShouldBeNull();
    }

    [Fact]
    public void It_runs_at_the_start_and_from_its_page_and_a_new_run_cancels_the_one_that_waits()
    {
        using var game = new TestGame(Developer);
        World world = game.StartFirstLevel(new StartConditions { RunsValidator = true, Settings = $"{ProductionFixture.SwitchedOn}, {BuildingSite.SwitchedOn}" });
        game.StepUntil(() => world.Find<DevCommonPopup>() != null);
        TextsOf(world.Require<DevCommonPopup>()).ShouldBe(["Validation Complete", "0 problems found.", "OK"]);
        game.Tap("OK");

        Validator.Instance.Features = [new Faulty(() => [new("Chest is empty!", ValidationResultTypes.Warning)])];
        DevMenu menu = world.Require<DevMenu>();
        menu.SetContentIsVisible(true);
        menu.SelectNode(menu.GetNode("Validator"));
        game.Step();
        game.Tap("Run Validations");
        game.Play(1);
        // This second press comes one second into the first wait. At 2.5 seconds after the first
        // press there is still no popup, which shows that the earlier run was cancelled and not
        // just joined by another.
        game.Tap("Run Validations");
        game.Play(1.5f);
        world.Find<DevPopupBase>().ShouldBeNull();

        game.Play(0.6f);
        TextsOf(world.Require<ValidatorPopup>()).ShouldBe(["1 problems found!", "1", "Chest is empty!", "Share", "Close"]);
        game.Tap("Close");
        world.Find<DevPopupBase>().ShouldBeNull();
    }

    /// <summary>
    /// The window is tried in landscape and in portrait. Share and Close must stay within reach of
    /// a tap although forty entries are listed.
    /// </summary>
    [Theory]
    [InlineData(800, 450)]
    [InlineData(720, 1280)]
    public void A_long_list_stays_in_the_window_and_is_shared_as_a_file(int width, int height)
    {
        using var game = new TestGame(Developer);
        World world = game.StartFirstLevel(new StartConditions { Window = (width, height) });
        for (int id = 0; id < 40; id++)
            Validator.Instance.AddValidationResult(new ValidationResult("Not found!", $"id: {id}", ValidationResultTypes.Error));
        // Results added beforehand are kept for this run, so the list is long without any faulty
        // feature.
        Validator.Instance.RunValidations();
        game.Play(Delay);

        game.Tap("Share");

        string file = game.Runtime.PlayerData.List(pattern: "validator_result_*").ShouldHaveSingleItem();
        file.ShouldMatch(@"^validator_result_\d{4}-\d\d-\d\dT\d\d-\d\d-\d\d$");
        string[] lines = File.ReadAllLines(game.Runtime.PlayerData.PathOf(file));
        (lines.Length, lines[0], lines[^1]).ShouldBe((40, "1 Error: Not found!. id: 0", "40 Error: Not found!. id: 39"));
        game.Tap("Close");
        world.Find<ValidatorPopup>().ShouldBeNull();
    }

    [Fact]
    public void A_validation_that_throws_is_logged_and_the_next_run_starts_afresh()
    {
        using var game = new TestGame(Developer);
        World world = game.StartGame();
        Validator.Instance.Features = [new Faulty(() => throw new InvalidOperationException("Broken check"))];
        // Added before the failing run to see whether it leaks into the following one.
        Validator.Instance.AddValidationResult(new ValidationResult("Dropped", ValidationResultTypes.Info));
        Validator.Instance.RunValidations();
        game.Play(Delay);
        game.TakeExceptions().ShouldHaveSingleItem().ShouldContain("Broken check");
        world.Find<DevPopupBase>().ShouldBeNull();

        Validator.Instance.Features = [];
        Validator.Instance.RunValidations();
        game.Play(Delay);
        // The popup type is the proof: a leftover "Dropped" result would have opened a
        // ValidatorPopup instead.
        world.Find<DevPopupBase>().ShouldBeOfType<DevCommonPopup>();
    }

    /// <summary>
    /// Labels come in tree order and empty ones are skipped, so the expected lists depend on the
    /// popup's layout order.
    /// </summary>
    private static IEnumerable<string> TextsOf(DevPopupBase popup) =>
        popup.Object.GetAllInChildren<Label>().Select(label => label.Text).Where(text => text != "");

    /// <summary>
    /// The delegate is called when the validation runs, not when it is created, so an exception
    /// arises inside the run.
    /// </summary>
    private sealed class Faulty(Func<List<ValidationResult>> run) : Feature
    {
        public override IReadOnlyList<ValidationBase> CreateValidations() => [new Validation(run)];

        private sealed class Validation(Func<List<ValidationResult>> run) : ValidationBase("Faulty")
        {
            public override List<ValidationResult> Run() => run();
        }
    }
}
