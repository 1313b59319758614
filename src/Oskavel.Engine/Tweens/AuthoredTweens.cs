using Oskavel.Engine.Scenes;

namespace Oskavel.Engine.Tweens;

public static class AuthoredTweens
{
    /// <summary>The authored tween of that name on this object.</summary>
    public static AuthoredTween? Tween(this SceneObject thing, string name) =>
        thing.GetAll<AuthoredTween>().FirstOrDefault(tween => tween.Name == name);
}
