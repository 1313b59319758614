using System.Numerics;
using Newtonsoft.Json;
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Storage;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Events;

namespace Oskavel.Game.DevTools.Menu;

/// <summary>Lets a handle be dragged anywhere, and remembers its place. One that starts hidden appears when it is dragged.</summary>
public sealed class DraggableUI(string playerPrefsKey, bool visibleAtStart = true) : Component, IDragHandler
{
    private const float DraggedAlpha = 0.3f;

    private Group _canvasGroup = null!;
    private Button? _button;
    private float _idleAlpha;
    private bool _isVisible;
    private Vector2 _prevTouchPos;

    private UiNode Node => (UiNode)Object;

    private UiNode Parent => (UiNode)Object.Parent!;

    public void SaveData(bool isVisible, float x, float y) =>
        Runtime.Current.Preferences.SetText(playerPrefsKey, Json.Write(new SavingData(isVisible, x, y), Formatting.None));

    /// <summary>Returns null if nothing readable is stored.</summary>
    public SavingData? LoadData() => Json.ReadOrDefault<SavingData>(Runtime.Current.Preferences.GetText(playerPrefsKey), playerPrefsKey);

    public void OnDragBegin(UiPointer pointer)
    {
        _prevTouchPos = pointer.In(Parent);
        _button?.IsInteractable = false;
        _canvasGroup.Alpha = DraggedAlpha;
        _isVisible = true;
    }

    public void OnDrag(UiPointer pointer)
    {
        Vector2 position = pointer.In(Parent);
        Node.AnchoredPosition += position - _prevTouchPos;
        _prevTouchPos = position;
    }

    public void OnDragEnd(UiPointer pointer)
    {
        Save();
        _button?.IsInteractable = true;
        _canvasGroup.Alpha = _idleAlpha;
    }

    protected override void OnWake()
    {
        _canvasGroup = Require<Group>();
        _button = Object.GetInChildren<Button>();
        _idleAlpha = _canvasGroup.Alpha;
        _isVisible = visibleAtStart;
    }

    // Not when it is enabled: a saved place counts from the parent's middle, and the parent may have no size yet.
    protected override void OnStart()
    {
        if (LoadData() is { } saved)
            (_isVisible, Node.LocalPosition) = (saved.IsVisible, new Vector3(saved.X, saved.Y, 0));
        _canvasGroup.Alpha = _isVisible ? _idleAlpha : 0;
    }

    // The window may be smaller than it was when the handle was placed.
    protected override void OnLateFrame()
    {
        Vector2 corner = Parent.RectOf(Node).Min;
        Vector2 inside = Vector2.Max(Parent.Rect.Min, Vector2.Min(corner, Parent.Rect.Max - Node.Size));
        if (Vector2.Distance(corner, inside) > 0.5f)
            Node.AnchoredPosition += inside - corner;
    }

    private void Save() => SaveData(_isVisible, Node.LocalPosition.X, Node.LocalPosition.Y);

    /// <summary>X and Y are the handle's local position.</summary>
    public sealed record SavingData(bool IsVisible, float X, float Y);
}
