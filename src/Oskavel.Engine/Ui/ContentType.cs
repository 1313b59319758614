namespace Oskavel.Engine.Ui;

/// <summary>What can be typed into a <see cref="TextField"/>.</summary>
public enum ContentType
{
    Standard = 0,

    /// <summary>Digits, after an optional minus.</summary>
    IntegerNumber = 2,

    /// <summary>Digits with at most one point, after an optional minus.</summary>
    DecimalNumber = 3,
}
