using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Core.Pools;
using Oskavel.Game.Flow.Cameras;
using Oskavel.Game.Flow.Game;

namespace Oskavel.Game.Ui.Framework;

/// <summary>Shows short texts over points of the board. They go with their level.</summary>
public sealed class UITextManager : Component
{
    private readonly List<UITextItemBase> _uiTextItems = [];
    private CameraController? _cameraController;
    private IDisposable? _session;

    /// <summary>Rents a text from the pool, lets the caller fill it, and shows it.</summary>
    public void Show<T>(ITemplate<T> template, Vector3 worldPos, Action<T> setData, Action? onHideCallback = null)
        where T : UITextItemBase
    {
        T item = Pool.Instance.CreateUIObject(template, Object);
        setData(item);
        ShowUiTextItem(item, worldPos, onHideCallback);
    }

    /// <summary>Starts a text that was rented below this manager.</summary>
    public void ShowUiTextItem(UITextItemBase uiTextItem, Vector3 worldPos, Action? onHideCallback = null)
    {
        uiTextItem.Init(this, _cameraController?.GetCamera(), worldPos, onHideCallback);
        _uiTextItems.Add(uiTextItem);
    }

    public void RemoveUiText(UITextItemBase uiTextItem)
    {
        if (_uiTextItems.Remove(uiTextItem))
            uiTextItem.ReturnToPool();
    }

    /// <summary>Returns every text to the pool, without its callback.</summary>
    public void Clear()
    {
        foreach (UITextItemBase item in _uiTextItems)
            item.ReturnToPool();
        _uiTextItems.Clear();
    }

    protected override void OnWake()
    {
        _cameraController = Runtime.Current.World.Find<CameraController>();
        _session = Runtime.Current.World.Find<GameManager>()?.Session.Subscribe(_ => Clear());
    }

    protected override void OnDestroy() => _session?.Dispose();
}
