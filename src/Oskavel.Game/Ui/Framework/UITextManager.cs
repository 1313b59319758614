using System.Numerics;
using Oskavel.Engine.Scenes;

namespace Oskavel.Game.Ui.Framework;

/// <summary>Shows texts over points of the board.</summary>
public sealed class UITextManager : Component
{
    private readonly List<UITextItemBase> _uiTextItems = [];

    /// <summary>Shows a text that was rented below this manager.</summary>
    public void ShowUiTextItem(UITextItemBase uiTextItem, Vector3 worldPos)
    {
        uiTextItem.Object.Position = worldPos;
        _uiTextItems.Add(uiTextItem);
    }

    public void Clear()
    {
        foreach (UITextItemBase item in _uiTextItems)
            item.ReturnToPool();
        _uiTextItems.Clear();
    }
}
