using Oskavel.Engine.App;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;

namespace Oskavel.Game.Board.Looks;

/// <summary>The light on the areas that a tile would join: one switch for all lit covers, however many they are.</summary>
public sealed class AreaLight
{
    private static readonly Color Shine = Color.Parse("FFE9A8").WithAlpha(0.34f);

    private readonly List<Material> _litMaterials = [];

    public static AreaLight Current => Runtime.Current.Static<AreaLight>();

    public bool IsOn
    {
        get;
        set
        {
            field = value;
            foreach (Material material in _litMaterials)
                Refresh(material);
        }
    } = true;

    /// <summary>Lets a material shine while the light is on.</summary>
    public void Add(Material material)
    {
        _litMaterials.Add(material);
        Refresh(material);
    }

    private void Refresh(Material material) => material.Set("_Highlight", IsOn ? Shine : Color.Clear);
}
