/*
 * Steps through a fixed list of choices with two arrows and a label. A click goes through Change
 * to Choose, where the subclass stores the choice; the display changes only when Chosen reports a
 * value, which Show turns into index, name and arrow states. So a choice set elsewhere shows here
 * as well. Subclasses build their row with AddParts.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Levels.Endless;
using R3;

namespace Oskavel.Game.Ui.Screens.Lands;

/// <summary>Goes through the choices for a new endless land, one step back or on.</summary>
public abstract class ChoiceSwitcher<TChoice> : Component
    where TChoice : struct, Enum
{
    private readonly CompositeDisposable _compositeDisposable = new();
    /// <summary>
    /// The index in Choices of the value last shown; only Show writes it.
    /// </summary>
    private int _current;

    public required Button PrevButton { get; init; }

    public required Button NextButton { get; init; }

    public required Label Label { get; init; }

    /// <summary>
    /// Set in OnWake, so that subclasses can read it in Chosen when OnStart subscribes.
    /// </summary>
    protected LocationsManager Locations { get; private set; } = null!;

    protected abstract ReadOnlyReactiveValue<TChoice> Chosen { get; }

    /// <summary>In the order in which the arrows go through them.</summary>
    protected abstract List<TChoice> Choices { get; }

    protected abstract void Choose(TChoice choice);

    protected abstract string NameKeyOf(TChoice choice);

    /// <summary>
    /// Stops at the ends instead of going round: with three choices, a step on from index 2 chooses
    /// index 2 again.
    /// </summary>
    public void Change(int direction) => Choose(Choices[Math.Clamp(_current + direction, 0, Choices.Count - 1)]);

    protected override void OnWake() => Locations = Runtime.Current.World.Require<LocationsManager>();

    protected override void OnStart()
    {
        Chosen.Subscribe(Show).AddTo(_compositeDisposable);
        PrevButton.Clicked.Subscribe(_ => Change(-1)).AddTo(_compositeDisposable);
        NextButton.Clicked.Subscribe(_ => Change(1)).AddTo(_compositeDisposable);
    }

    protected override void OnDestroy() => _compositeDisposable.Dispose();

    private void Show(TChoice choice)
    {
        // A value missing from Choices gives -1: the back arrow is off, and a step on leads to
        // index 0.
        _current = Choices.IndexOf(choice);
        Label.Text = Localization.LocalizeCode(NameKeyOf(choice));
        PrevButton.IsInteractable = _current > 0;
        NextButton.IsInteractable = _current < Choices.Count - 1;
    }

    /// <summary>The name of the choice between two arrows.</summary>
    protected static (Button Prev, Button Next, Label Label) AddParts(UiNode row)
    {
        const float Height = 60;
        row.SizeDelta = new Vector2(400, Height);
        ButtonStyle arrow = Theme.Current.QuietButton with { Size = new Vector2(Height), IconSize = 28 };
        Button prev = row.AddIconButton("arrow-left", style: arrow), next = row.AddIconButton("arrow-right", style: arrow);
        prev.Node.At(Align.Left, arrow.Size);
        next.Node.At(Align.Right, arrow.Size);
        Label label = row.AddText("", Theme.Current.Heading);
        // Keeps the name clear of the arrows: 68 on either side leave 264 of the row's 400.
        label.Node.Fill(new Insets(Height + 8, 0));
        (label.FitsRoom, label.Wraps) = (true, false);
        return (prev, next, label);
    }
}
