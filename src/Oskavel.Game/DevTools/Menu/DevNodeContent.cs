using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using R3;

namespace Oskavel.Game.DevTools.Menu;

/// <summary>The view of one node: a list of its widgets and folder buttons, shown while the node is selected.</summary>
public sealed class DevNodeContent : Component
{
    private readonly ScrollView _list;

    private DevNodeContent(ScrollView list) => _list = list;

    /// <summary>The parent of the widgets.</summary>
    public UiNode ScrollRect => _list.Content!;

    internal static DevNodeContent Create(UiNode parent, string name)
    {
        UiNode node = parent.AddChild(name).Fill();
        ScrollView list = node.AddList(DevLooks.Gap, new Insets(DevLooks.Margin, 0));
        list.Node.Fill();
        return node.Add(new DevNodeContent(list));
    }

    /// <param name="subscriptions">The menu's. A view that was never shown has not woken, so it could not end its own.</param>
    internal void Init(DevMenu devMenu, DevMenuNode node, CompositeDisposable subscriptions)
    {
        devMenu.SelectedNode.Subscribe(_ => _list.Node.SetActive(devMenu.SelectedNode.Value == node)).AddTo(subscriptions);
        foreach (DevMenuNode child in node.Childs.Values)
            AddFolder(child);
        node.Childs.Added.Subscribe(added => AddFolder(added.Value)).AddTo(subscriptions);

        void AddFolder(DevMenuNode child) =>
            child.SetButton(devMenu.CreateButton(child.Name, () => devMenu.SelectNode(child), node, isFolder: true));
    }
}
