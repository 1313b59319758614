using Newtonsoft.Json;

namespace Oskavel.Game.Generation.Generator;

/// <summary>How a chance is saved with a level.</summary>
/// <param name="Random">The generator as <see cref="Core.RandomExt.Save"/> writes it.</param>
[JsonObject(MemberSerialization.OptIn)]
public sealed record GenerationChanceAccumulatorSerializedData(
    [property: JsonProperty("Rnd")] string Random, [property: JsonProperty("Charge")] int Charge);
