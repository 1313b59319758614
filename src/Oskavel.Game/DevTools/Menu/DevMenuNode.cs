using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Streams;
using Oskavel.Game.Core;
using Oskavel.Game.DevTools.Menu.Widgets;

namespace Oskavel.Game.DevTools.Menu;

/// <summary>A folder of the developer menu.</summary>
public sealed class DevMenuNode
{
    private readonly ReactiveMap<string, DevMenuNode> _childs = new();
    private DevMenuButton? _button;

    public DevMenuNode(string node, DevMenuNode? parent)
    {
        (Name, Parent) = (node, parent);
        parent?.AddChild(this);
    }

    /// <summary>One segment of a tab path.</summary>
    public string Name { get; }

    /// <summary>Null for the root.</summary>
    public DevMenuNode? Parent { get; }

    /// <summary>By name, in the order in which they were added.</summary>
    public IReadOnlyReactiveMap<string, DevMenuNode> Childs => _childs;

    /// <summary>Its view; null until it is first needed.</summary>
    public DevNodeContent? Content { get; private set; }

    /// <summary>Returns null if a child has that name already.</summary>
    public DevMenuNode? CreateChild(string childName)
    {
        Log.Info($"DevMenuNode {Name} creatingChild: {childName}");
        return _childs.ContainsKey(childName) ? null : new DevMenuNode(childName, this);
    }

    public DevMenuNode? GetChild(string childName, bool createIfNotExists) =>
        _childs.GetValueOrDefault(childName) ?? (createIfNotExists ? CreateChild(childName) : null);

    public void SetContent(DevNodeContent content) => Content = content;

    /// <summary>Sets the folder button that opens this node in its parent's view.</summary>
    public void SetButton(DevMenuButton button) => _button = button;

    public void SetButtonColor(Color color) => _button?.SetTint(color);

    public override string ToString() => Name;

    private void AddChild(DevMenuNode child)
    {
        if (!_childs.TryAdd(child.Name, child))
            GameDebug.LogError($"Error adding {child.Name} child node to {Name}. Node already exists!");
    }
}
