using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;

namespace Oskavel.Game.Ui.Framework;

/// <summary>The template of an element that lays itself out.</summary>
public sealed class UITemplate<T> : ITemplate<T>
    where T : UIElementBase, new()
{
    private T? _prototype;

    public string Name => typeof(T).Name;

    /// <summary>Without its layout, so that reading the class's authored values is cheap.</summary>
    public T Prototype => _prototype ??= new UiNode(Name).Add<T>();

    public T Create(SceneObject? parent = null, Action<T>? setUp = null)
    {
        var root = new UiNode(Name);
        T element = root.Add<T>();
        element.BuildOn(root);
        setUp?.Invoke(element);
        if (parent != null)
            parent.AddChild(root);
        else
            Runtime.Current.World.Scene.Add(root);
        Runtime.Current.Timers.After(0, () => Bindings.Check(element)); // By then it has found its peers too.
        return element;
    }

    public override string ToString() => Name;
}
