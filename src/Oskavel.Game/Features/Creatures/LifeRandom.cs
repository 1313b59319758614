using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;

namespace Oskavel.Game.Features.Creatures;

/// <summary>Creatures draw from a source of their own, so that their timers don't change the tiles of a seeded game.</summary>
internal sealed class LifeRandom
{
    private readonly RandomSource _source = GlobalRandom.Fork();

    public static RandomSource Source => Runtime.Current.Static<LifeRandom>()._source;
}
