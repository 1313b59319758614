using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;

namespace Oskavel.Game.Features.Skills;

/// <summary>Knows the perks that the player has bought.</summary>
public sealed class PerkManager : Component
{
    private readonly ReactiveMap<PerkTypes, PerkBase> _perks = new();

    public IReadOnlyReactiveMap<PerkTypes, PerkBase> Perks => _perks;

    /// <summary>The perk that a progress unlock opens.</summary>
    public bool TryGetPerkTypeByUnlockKey(string key, out PerkTypes type)
    {
        type = default;
        return false;
    }
}
