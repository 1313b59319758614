using Oskavel.Engine.Ui;

namespace Oskavel.Game.Ui.Framework;

/// <summary>Says why a tile doesn't turn.</summary>
public sealed class RotationDisableUITextItem : UITextItemBase
{
    public required Label MessageText { get; init; }

    public void SetData(string messageText) => MessageText.Text = messageText;
}
