using Newtonsoft.Json;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Storage;

namespace Oskavel.Game.Core.Collections;

/// <summary>Chance rolls, and generators that are stored with a session.</summary>
public static class RandomExt
{
    /// <summary>Whether something of the given probability, from 0 to 1, happens now.</summary>
    public static bool RandRoll(float percent)
    {
        float drawn = GlobalRandom.Range(0f, 1f);
        return drawn > 0 && drawn <= percent;
    }

    /// <summary>A number for an id or a fresh seed. Drawing it doesn't change what a seeded or scripted game draws next.</summary>
#pragma warning disable RS0030 // The only random number in the game that doesn't come from a seed.
    public static int NextUnseeded() => Random.Shared.Next();
#pragma warning restore RS0030

    public static string Save(SeededRandom random) => Json.Write(random);

    /// <summary>
    /// A generator that goes on where the saved one stopped; null for an empty text, and for one that can't be read or drawn
    /// from.
    /// </summary>
    public static SeededRandom? LoadRandom(string jsonRand)
    {
        try
        {
            SeededRandom? random = Json.Read<SeededRandom>(jsonRand);
            return random is null or { IsUsable: true }
                ? random
                : throw new JsonSerializationException("The generator's table or one of its indices has the wrong size.");
        }
        catch (JsonException error)
        {
            GameDebug.LogError($"Can't deserialize Rand Json: {error}");
            return null;
        }
    }
}
