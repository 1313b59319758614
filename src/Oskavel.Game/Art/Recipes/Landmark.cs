using Oskavel.Game.Board.Model;

namespace Oskavel.Game.Art.Recipes;

/// <summary>A cover template of its own, beside those that every cover has in every pattern.</summary>
internal sealed class Landmark
{
    /// <summary>Its group. Landmarks of one name are levels and variants of one thing.</summary>
    public string Name { get; init; } = "";

    public CoverTypes Cover { get; init; }

    /// <summary>The sides that it lies at: a character for each, "1" or "0".</summary>
    public string Pattern { get; init; } = "111111";

    public CoverRarityTypes Rarity { get; init; }
    public int Level { get; init; }

    /// <summary>How often it is chosen in comparison to the usual templates, which have 1.</summary>
    public float Weight { get; init; } = 1;

    public string UnlockKey { get; init; } = "";

    public IReadOnlyList<PropLayer> Props { get; init; } = [];

    public bool HasPattern => Pattern.Length == 6 && Pattern.Contains('1') && Pattern.All(side => side is '0' or '1');
}
