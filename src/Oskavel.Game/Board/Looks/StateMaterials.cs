using Oskavel.Engine.Graphics;
using Oskavel.Game.Board.Covers;

namespace Oskavel.Game.Board.Looks;

/// <summary>One surface as it looks in each state of its tile, so that all covers light up and fade alike.</summary>
public static class StateMaterials
{
    /// <summary>For <see cref="CoverMaterialSwitcher.FieldMaterials"/>, which hold in the hand too. Make them once and share them.</summary>
    public static IReadOnlyList<CoverSwitcherMaterialData> Of(Material normal) =>
    [
        new(CoverStates.Default, normal),
        new(CoverStates.HighLight, With(normal, AreaLight.Current.Add)),
        new(CoverStates.Disabled, With(normal, material => material.Set("_Grey", 0.8f))),
        new(CoverStates.Grayscale, With(normal, material => material.Set("_Grey", 1f))),
    ];

    private static Material With(Material normal, Action<Material> change)
    {
        Material copy = normal.Copy();
        change(copy);
        return copy;
    }
}
