/*
 * Builds and fills one row of the validation popup. Create lays out the panel, the number and the
 * two texts with empty labels, and hands them to the component; Init must follow to put a result
 * in. The severity of the result shows only as the colour of the panel.
 */
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Layout;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.DevTools.Menu;

namespace Oskavel.Game.DevTools.Tools.Validation;

/// <summary>One row of the <see cref="ValidatorPopup"/>: a number, and beside it a title over a message.</summary>
public sealed class ValidatorPopupItem(Image backImage, Label idLabel, Label title, Label message) : Component
{
    private const float NumberWidth = 44;

    private static readonly Color Ink = DevLooks.Panel.Color;

    /// <summary>
    /// Info, and any value without a case of its own, gives white.
    /// </summary>
    public static Color GetColor(ValidationResultTypes resultType) => resultType switch
    {
        ValidationResultTypes.Error => Color.Parse("FFD3CF"),
        ValidationResultTypes.Warning => Color.Parse("FFE9B8"),
        _ => Color.White,
    };

    /// <param name="id">Counts from 0; the row shows one more.</param>
    public void Init(int id, ValidationResult result)
    {
        (idLabel.Text, title.Text, message.Text) = ($"{id + 1}", result.Tittle, result.Message ?? "");
        // A null message hides its label, so the title stands alone; an empty string would keep
        // the label active.
        message.Node.SetActive(result.Message != null);
        backImage.Color = GetColor(result.ResultType);
    }

    internal static ValidatorPopupItem Create(UiNode list)
    {
        Image back = list.AddPanel(DevLooks.Row, "Result");
        back.Node.Add(new RowLayout { Padding = new Insets(DevLooks.Margin, 8), Spacing = DevLooks.Gap, Align = Align.Left });
        Label number = back.Node.AddParagraph("", DevLooks.Small with { Color = Ink.WithAlpha(0.7f) });
        number.Wraps = false;
        // Equal minimum and preferred widths keep the titles of the rows in line, whether the
        // number is 7 or 12.
        number.Node.Add<LayoutItem>(item => (item.MinWidth, item.PreferredWidth) = (NumberWidth, NumberWidth));
        UiNode texts = back.Node.AddChild("Texts").AsColumn(spacing: 2).Stretch();
        return back.Node.Add(new ValidatorPopupItem(
            back, number, texts.AddParagraph("", DevLooks.Body with { Color = Ink }), texts.AddParagraph("", DevLooks.Small with { Color = Ink })));
    }
}
