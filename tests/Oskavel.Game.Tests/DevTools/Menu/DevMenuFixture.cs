using Oskavel.Engine.App;
using Oskavel.Engine.Input;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.DevTools.Menu;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Tests.Scenes;

namespace Oskavel.Game.Tests.DevTools.Menu;

/// <summary>The first level in developer mode, in a window that is tall enough for every page.</summary>
public abstract class DevMenuFixture : IDisposable
{
    protected DevMenuFixture(StartConditions? conditions = null)
    {
        World = Game.StartFirstLevel((conditions ?? new StartConditions()) with { Window = (720, 1280) });
        Menu = World.Require<DevMenu>();
        Manager = World.Require<GameManager>();
    }

    protected TestGame Game { get; } = new(new LaunchOptions { IsDeveloperMode = true });
    protected World World { get; }
    protected DevMenu Menu { get; }
    protected GameManager Manager { get; }
    protected Session Session => Manager.Session.Value!;

    /// <summary>The menu's message, while one is shown.</summary>
    protected string Message => Menu.Object.Child("Message")!.GetInChildren<Label>()?.Text ?? "";

    public void Dispose() => Game.Dispose();

    /// <summary>Opens the menu at a page, and returns the page's row of that label.</summary>
    protected UiNode Row(string tabName, string label)
    {
        DevMenuNode node = Menu.GetNode(tabName);
        Menu.SetContentIsVisible(true);
        Menu.SelectNode(node);
        Game.Step();
        return (UiNode)node.Content!.ScrollRect.Children.First(row => row.Name == label);
    }

    protected void Click(string tabName, string label) => Game.Tap(Row(tabName, label));

    /// <summary>Types a text in place of the row's, and presses Enter.</summary>
    protected void Enter(string tabName, string label, string text)
    {
        Game.Tap(Row(tabName, label).RequireInChildren<TextField>().Node);
        Game.Strike(Key.Backspace);
        Game.Type(text);
        Game.Strike(Key.Enter);
    }

    protected void Choose(string tabName, string label, string option)
    {
        Game.Tap(Row(tabName, label).RequireInChildren<Dropdown>().Node);
        Game.Tap(Game.Find("Options").GetAllInChildren<Button>().First(button => button.Node.Name == option).Node);
    }

    /// <summary>Does what starts a level, and plays until that level can be played.</summary>
    protected void AwaitLevel(Action start)
    {
        Session? before = Manager.Session.Value;
        start();
        Game.StepUntilInRealTime(() => Manager.Session.Value is { } now && now != before && Manager.GameState.Value == GameStates.Game);
    }
}
