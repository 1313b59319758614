namespace Oskavel.Engine.Ui;

/// <summary>Which way an image fills.</summary>
public enum FillKind
{
    None,
    Rightwards,
    Leftwards,
    Upwards,
    Downwards,

    /// <summary>Around the middle, beginning at the top.</summary>
    Clockwise,
    Anticlockwise,
}
