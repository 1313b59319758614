namespace Oskavel.Engine.Ui;

/// <summary>The recipe of a rounded panel, in units. It is drawn in white, so that an image gives it any colour.</summary>
public sealed record PanelShape
{
    /// <summary>Of the corners; a radius of half the height makes a pill.</summary>
    public float Radius { get; init; } = 24f;

    /// <summary>How far the soft shadow reaches; 0 for no shadow. It lies outside the node's rectangle.</summary>
    public float Shadow { get; init; }

    /// <summary>How far the shadow falls down.</summary>
    public float ShadowDrop { get; init; } = 4f;

    public float ShadowOpacity { get; init; } = 0.25f;

    /// <summary>The height of a darker edge below, which makes it look thick enough to press.</summary>
    public float Lip { get; init; }

    /// <summary>The brightness of the lip beside the panel's own.</summary>
    public float LipShade { get; init; } = 0.78f;

    /// <summary>From 0 to 1: how far the lip, the rim and the shading lean from grey to brown.</summary>
    public float Warmth { get; init; }

    /// <summary>How much darker the face gets towards its lower edge, below a bright line along the upper one; 0 for a flat face.</summary>
    public float Gloss { get; init; }

    /// <summary>The width of a line around the face, in the shade of the lip.</summary>
    public float Rim { get; init; }

    /// <summary>The width of a ring around a hollow panel; 0 for a filled one.</summary>
    public float Ring { get; init; }

    /// <summary>The reverse: clear within the round corners, filled outside them.</summary>
    public bool IsHole { get; init; }
}
