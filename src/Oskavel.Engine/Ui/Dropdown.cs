using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Streams;
using Oskavel.Engine.Ui.Events;
using Oskavel.Engine.Ui.Styles;
using R3;

namespace Oskavel.Engine.Ui;

/// <summary>A button that shows one of several options. A click opens the list of all, over everything else on its canvas.</summary>
public sealed class Dropdown(Label caption, ButtonStyle itemStyle, PanelStyle listStyle) : Button
{
    private const float Gap = 4;
    private const int MostItemsSeen = 8;

    private UiNode? _list;
    private int _value;

    /// <summary>Raised with the index of an option that is picked, also when it is the one that was shown.</summary>
    public EventStream<int> Picked { get; } = new();

    public IReadOnlyList<string> Options
    {
        get;
        set
        {
            field = value;
            SetSilently(_value);
        }
    } = [];

    /// <summary>The index of the option that is shown. Setting it picks that option.</summary>
    public int Value
    {
        get => _value;
        set
        {
            SetSilently(value);
            Picked.Raise(_value);
        }
    }

    /// <summary>Shows an option without notifying subscribers. An index beyond the list means its nearest end.</summary>
    public void SetSilently(int index)
    {
        _value = Math.Clamp(index, 0, Math.Max(0, Options.Count - 1));
        caption.Text = Options.ElementAtOrDefault(_value) ?? "";
    }

    public override void Click()
    {
        if (!IsInteractable || !IsOn || Options.Count == 0 || Node.Canvas is not { } canvas)
            return;
        Open(canvas.Node);
        base.Click();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        Close();
    }

    private void Open(UiNode canvas)
    {
        Close();
        _list = canvas.AddChild("Options").Fill();
        _list.Add<Image>(catcher => catcher.Alpha = 0);
        _list.Add<PointerListener>().Clicked.Subscribe(_ => Close());

        // It hangs below the button, and moves up as far as it must to stay on the canvas.
        Rect button = canvas.RectOf(Node);
        float height = MathF.Min(Math.Min(Options.Count, MostItemsSeen + 0.5f) * (itemStyle.Size.Y + Gap) + Gap, canvas.Size.Y);
        Vector2 corner = Vector2.Max(button.Min - canvas.Rect.Min - new Vector2(0, height + Gap), Vector2.Zero);
        ScrollView items = _list.AddPanel(listStyle).Node.At(Align.BottomLeft, new Vector2(button.Width, height), corner)
            .AddList(Gap, new Insets(Gap));
        items.Node.Fill();

        ButtonStyle chosenStyle = itemStyle with { Face = itemStyle.Face with { Color = Theme.Current.Accent } };
        foreach ((int index, string option) in Options.Index())
            items.Content!.AddButton(option, () => Pick(index), index == _value ? chosenStyle : itemStyle);
        items.Node.LayOut();
        items.NormalizedPosition = new Vector2(0, 1f - _value / MathF.Max(1, Options.Count - 1));
    }

    private void Pick(int index)
    {
        Close();
        Value = index;
    }

    private void Close()
    {
        _list?.Destroy();
        _list = null;
    }
}
