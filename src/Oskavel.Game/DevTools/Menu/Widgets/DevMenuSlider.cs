/*
 * Joins a float slider to a value of type T, which subclasses convert in both directions. A move
 * of the slider first rewrites the value label and then calls the action. Build must run before
 * any other member is used, since it creates the labels and the slider.
 */
using System.Globalization;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using R3;

namespace Oskavel.Game.DevTools.Menu.Widgets;

/// <summary>A slider below its label and its value.</summary>
/// <param name="formatString">How the value is written.</param>
public abstract class DevMenuSlider<T>(string formatString) : Component
    where T : IFormattable
{
    private Label _label = null!;
    private Label _valueLabel = null!;
    /// <summary>
    /// A single action, replaced by SetAction. It gets the slider's raw float, so a subclass for
    /// another type has to convert it.
    /// </summary>
    private Action<float>? _callbackAction;

    public Slider Slider { get; private set; } = null!;

    /// <summary>
    /// Goes through the conversion, so a whole-number slider standing at 2.6 gives 3.
    /// </summary>
    public T Value => FromFloat(Slider.Value);

    public void ChangeLabel(string label) => _label.Text = label;

    public void ChangeValueLabel(string text) => _valueLabel.Text = text;

    public void ChangeValueLabel(T value) => ChangeValueLabel(value.ToString(formatString, CultureInfo.InvariantCulture));

    /// <summary>Moves the slider and calls the action.</summary>
    public void ChangeValue(T value) => Slider.Value = ToFloat(value);

    public void ChangeValueWithoutNotify(T value)
    {
        // The silent move does not raise Changed, so the label has to be written here. It shows
        // the value read back from the slider.
        Slider.SetSilently(ToFloat(value));
        ChangeValueLabel(Value);
    }

    public void SetAction(Action<float> action) => _callbackAction = action;

    /// <summary>Calls the action with the current value.</summary>
    public void InvokeCallback() => _callbackAction?.Invoke(Slider.Value);

    internal void Build(UiNode parent, string label, T initial, T min, T max)
    {
        UiNode node = parent.AddPanel(DevLooks.Row, label).Node.AsColumn(new Insets(DevLooks.Margin, DevLooks.Gap, DevLooks.Margin, 0), spacing: 0);
        UiNode head = node.AddChild("Head").AsRow();
        _label = head.AddCaption(label);
        _valueLabel = head.AddParagraph("");
        Slider = node.AddSlider(ToFloat(min), ToFloat(max), ToFloat(initial));
        // Relies on the slider having a child named Bar with an image.
        Slider.Node.Child("Bar")!.Require<Image>().Color = DevLooks.Well.Color;
        // The label is written before the action runs, so the action can replace the text through
        // ChangeValueLabel.
        Slider.Changed.Subscribe(_ =>
        {
            ChangeValueLabel(Value);
            InvokeCallback();
        });
        // Writes the initial value without calling the action.
        ChangeValueLabel(Value);
        // The component already exists when Build is called and joins its node only here, once its
        // parts are ready.
        node.Add(this);
    }

    private protected abstract T FromFloat(float value);

    private protected abstract float ToFloat(T value);
}
