namespace Oskavel.Game.Ui.Framework.Tooltips;

/// <summary>On which side of its anchor a tooltip's box stands.</summary>
public enum TooltipState
{
    Unknown = 0,
    Top = 1,
    Bottom = 2,
    Left = 3,
    Right = 4,
}
