using Oskavel.Engine.Scenes;

namespace Oskavel.Engine.Ui;

/// <summary>Templates of interface parts: the function is given a node to build on.</summary>
public static class NodeTemplate
{
    public static Template<T> Of<T>(string name, Func<UiNode, T> build) where T : Component =>
        new(name, root => build((UiNode)root), static name => new UiNode(name));
}
