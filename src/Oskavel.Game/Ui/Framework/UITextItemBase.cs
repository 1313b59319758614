using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Ui;
using Oskavel.Game.Core;

namespace Oskavel.Game.Ui.Framework;

/// <summary>A short text that stands over a point of the board for a moment.</summary>
public abstract class UITextItemBase : PoolableObject
{
    private IDisposable? _hideTimer;

    /// <summary>Keeps it over its point.</summary>
    public required Pinned Pinned { get; init; }

    /// <summary>In seconds.</summary>
    public float ShowDuration { get; init; } = 1;

    public void Init(UITextManager uiTextManager, Camera? gameCamera, Vector3 worldPos, Action? onHideCallback)
    {
        (Pinned.Camera, Pinned.Point) = (gameCamera, worldPos);
        Pinned.Place();
        _hideTimer?.Dispose();
        _hideTimer = Runtime.Current.Timers.After(ShowDuration, () =>
        {
            onHideCallback?.Invoke();
            uiTextManager.RemoveUiText(this);
        });
    }

    public override void OnBeforeReturnToPool()
    {
        base.OnBeforeReturnToPool();
        _hideTimer?.Dispose();
    }

    protected override void OnDestroy()
    {
        _hideTimer?.Dispose();
        base.OnDestroy();
    }
}
