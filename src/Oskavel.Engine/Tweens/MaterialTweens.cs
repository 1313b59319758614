using Oskavel.Engine.Graphics;

namespace Oskavel.Engine.Tweens;

/// <summary>Tweens of a material's values. Tie these to the object that shows it.</summary>
public static class MaterialTweens
{
    public static Tween FadeTo(this Material material, float alpha, float duration) =>
        Tween.Of(material, static m => m.Color.A, static (m, alpha) => m.Color = m.Color.WithAlpha(alpha), alpha, duration);

    /// <summary>Changes one of the shader's own numbers, such as "_Dissolve".</summary>
    public static Tween NumberTo(this Material material, string name, float value, float duration) =>
        Tween.Of(material, m => m.GetFloat(name), (m, number) => m.Set(name, number), value, duration);
}
