using Newtonsoft.Json;
using Newtonsoft.Json.Converters;

namespace Oskavel.Game.Rewards.ComboMatching;

/// <summary>How the stars of a placement are counted for the combo meter.</summary>
[JsonConverter(typeof(StringEnumConverter))]
public enum Modes
{
    /// <summary>One for each matching side.</summary>
    Matching = 0,

    /// <summary>What its connections pay, with boosters and multipliers.</summary>
    Score = 1,
}
