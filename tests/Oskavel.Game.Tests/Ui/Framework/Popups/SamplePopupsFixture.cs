using Oskavel.Engine.Input;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Tests.Scenes;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Popups;

namespace Oskavel.Game.Tests.Ui.Framework.Popups;

/// <summary>The running game with a few popups of the tests' own.</summary>
public abstract class SamplePopupsFixture : IDisposable
{
    /// <summary>Longer than a popup takes to open or to close.</summary>
    protected const float Moment = 0.4f;

    protected SamplePopupsFixture()
    {
        World = Game.StartFirstLevel();
        Popups = World.Require<PopupManager>();
        Popups.RegisterPopup(new UITemplate<NotePopup>());
        Popups.RegisterPopup(new UITemplate<MapPopup>());
        Popups.RegisterPopup(new UITemplate<QuestionPopup>());
    }

    protected TestGame Game { get; } = new();
    protected World World { get; }
    protected PopupManager Popups { get; }

    /// <summary>The names of the popups on the screen, the topmost last, and the veil among them.</summary>
    protected string[] OnScreen => [.. Popups.Container.Children.Select(child => child.Name)];

    /// <summary>The results that the test's flows received, in order.</summary>
    protected List<object?> Answers { get; } = [];

    protected async void Await<T>(Task<T> answer) => Answers.Add(await answer);

    protected void Ask(string question) => Await(Popups.OpenWithDataAndResult<QuestionPopup, string, bool>(question)!.WaitForResult());

    protected void PressEscape()
    {
        Game.Runtime.Input.Push(new KeyEvent(Key.Escape, IsDown: true));
        Game.Runtime.Input.Push(new KeyEvent(Key.Escape, IsDown: false));
    }

    public void Dispose() => Game.Dispose();
}
