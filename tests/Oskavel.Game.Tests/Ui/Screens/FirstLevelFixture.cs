using System.Numerics;
using Oskavel.Engine.Input;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Tests.Scenes;
using Oskavel.Game.Ui.Framework.Popups;

namespace Oskavel.Game.Tests.Ui.Screens;

/// <summary>The first level of the running game, with the interface that the player sees.</summary>
public abstract class FirstLevelFixture : IDisposable
{
    /// <summary>Longer than a popup takes to open or to close.</summary>
    protected const float Moment = 0.4f;

    /// <param name="settings">Remote settings, as they stand between the braces.</param>
    protected FirstLevelFixture(string settings = "")
        : this(new StartConditions { Settings = settings })
    {
    }

    protected FirstLevelFixture(StartConditions conditions)
    {
        World = Game.StartFirstLevel(conditions);
        Manager = World.Require<GameManager>();
        Popups = World.Require<PopupManager>();
        Game.Step(2);
    }

    public TestGame Game { get; } = new();
    protected World World { get; }
    protected GameManager Manager { get; }
    protected PopupManager Popups { get; }
    protected Session Session => Manager.Session.Value!;

    /// <summary>The popups on the screen, the topmost last.</summary>
    protected string[] Open => [.. Popups.Container.Children.Select(child => child.Name).Where(name => name != "Veil")];

    protected bool IsSeen(string name) => World.Scene.Roots.Any(root => IsSeen(root, name));

    /// <summary>What is written on a node, or anywhere below it.</summary>
    protected string TextOn(string name) => Game.Find(name).GetInChildren<Label>()!.Text;

    protected void PressEscape() => Game.Strike(Key.Escape);

    /// <summary>Taps as fast as frames come, and several times in each.</summary>
    protected void Hammer(string name, int frames = 60)
    {
        Vector2 point = TestGame.PointOn(Game.FindNode(name));
        Game.LetSee(point);
        for (int frame = 0; frame < frames; frame++)
        {
            for (int tap = 0; tap < 3; tap++)
            {
                Game.Press(point);
                Game.Release(point);
            }

            Game.Step();
        }
    }

    public void Dispose() => Game.Dispose();

    private static bool IsSeen(SceneObject at, string name) =>
        at.IsActive && (at.Name == name || at.Children.Any(child => IsSeen(child, name)));
}
