namespace Oskavel.Game.Features.Talents;

public static class PerkTypesExt
{
    /// <summary>The key under which the perk's level is stored.</summary>
    public static string ToSaveKey(this PerkTypes type) => $"Perk_{type}";
}
