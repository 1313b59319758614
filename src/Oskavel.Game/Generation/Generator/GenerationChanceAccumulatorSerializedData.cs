using Newtonsoft.Json;
using Oskavel.Game.Core.Collections;

namespace Oskavel.Game.Generation.Generator;

/// <summary>How a chance is saved with a level.</summary>
/// <param name="Random">The generator as <see cref="RandomExt.Save"/> writes it.</param>
[JsonObject(MemberSerialization.OptIn)]
public sealed record GenerationChanceAccumulatorSerializedData(
    [property: JsonProperty("Rnd")] string Random, [property: JsonProperty("Charge")] int Charge)
{
    /// <summary>Reads what <see cref="GenerationChanceAccumulator.Export"/> wrote. Returns null unless both values are there.</summary>
    public static GenerationChanceAccumulatorSerializedData? Read(IReadOnlyDictionary<string, string> data, string randomKey, string chargeKey) =>
        data.GetStringValue(randomKey, out string random) && data.GetIntValue(chargeKey, out int charge) ? new(random, charge) : null;
}
