using Newtonsoft.Json;
using Newtonsoft.Json.Converters;

namespace Oskavel.Game.Rewards.ComboMatching;

/// <summary>What a poor placement costs when no shield is left.</summary>
[JsonConverter(typeof(StringEnumConverter))]
public enum PenaltyTypes
{
    /// <summary>All progress and all stages.</summary>
    Fatal = 0,

    /// <summary>The progress of the stage; without any, one stage.</summary>
    Level = 1,

    /// <summary>Some progress; without any, it is taken from the stage below.</summary>
    Friendly = 2,
}
