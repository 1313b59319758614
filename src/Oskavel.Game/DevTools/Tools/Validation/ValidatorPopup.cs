using System.Globalization;
using Oskavel.Engine.App;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Layout;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core.Reactive;
using Oskavel.Game.DevTools.Menu;
using Oskavel.Game.DevTools.Menu.Popups;

namespace Oskavel.Game.DevTools.Tools.Validation;

/// <summary>Lists the problems that a validation run found, and shares them as a text file.</summary>
public sealed class ValidatorPopup : DevPopupBase
{
    /// <summary>The height that the list leaves to the heading, the buttons and the window's margins.</summary>
    private const float RoomAroundList = 220;

    private Label _mainMessageLabel = null!;
    private Label _sharedLabel = null!;
    private ScrollView _list = null!;
    private LayoutItem _listItem = null!;
    private ValidatorPopupArgs? _validatorPopupArgs;

    protected override float Width => 680;

    protected override void Build(UiNode card)
    {
        UiNode head = card.AddChild("Head").AsRow();
        _mainMessageLabel = head.AddCaption("", DevLooks.Heading);
        _sharedLabel = head.AddParagraph("", DevLooks.Small);
        _list = card.AddList(DevLooks.Gap);
        _listItem = _list.Node.Add<LayoutItem>();
        UiNode buttons = card.AddChild("Buttons").AsRow();
        buttons.AddButton("Share", () => TaskUtils.AvoidUnobserved(OnSharePressed()), DevLooks.Button).Node.Stretch();
        AddAnswer(buttons, "Close", true);
    }

    protected override void OnPopupShow(DevPopupArgs args)
    {
        _validatorPopupArgs = args as ValidatorPopupArgs;
        if (_validatorPopupArgs?.ValidationResults is not { } results)
            return;

        foreach ((int id, ValidationResult result) in results.Index())
            ValidatorPopupItem.Create(_list.Content!).Init(id, result);
        _mainMessageLabel.Text = $"{results.Count} problems found!";
    }

    // The card is as high as its rows until it fills the window, which can be resized meanwhile.
    protected override void OnLateFrame() =>
        _listItem.PreferredHeight = MathF.Min(_list.Content!.Size.Y, ((UiNode)Object).Size.Y - RoomAroundList);

    private async Task OnSharePressed()
    {
        if (_validatorPopupArgs == null)
            return;

        string text = string.Concat(_validatorPopupArgs.ValidationResults.Select((result, id) => $"{id + 1} {result}{Environment.NewLine}"));
        // Without colons, which Windows doesn't allow in a file's name.
        string time = Runtime.Current.Clock.UtcNow.ToLocalTime().ToString("yyyy-MM-ddTHH-mm-ss", CultureInfo.InvariantCulture);
        _sharedLabel.Text = await FileSharing.Share($"validator_result_{time}", text, "Validator", "File Attached")
            ? "The file's path is on the clipboard."
            : "The file could not be written.";
    }
}
