namespace Oskavel.Engine.Ui.Text;

/// <summary>A line of a text: its pieces from the first up to, not including, the end.</summary>
/// <param name="Width">Without the spaces at its end.</param>
/// <param name="BaseLine">How far its letters stand below the top of the text.</param>
internal readonly record struct TextLine(int Start, int End, float Width, float BaseLine);
