using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Ui;
using Oskavel.Game.Core.Pools;

namespace Oskavel.Game.Ui.Framework;

/// <summary>
/// A short text that stands over a point of the board for a moment. Its template puts the look on a child with a
/// <see cref="ZoomScaler"/>.
/// </summary>
public abstract class UITextItemBase : PoolableObject
{
    private IDisposable? _hideTimer;

    /// <summary>Keeps it over its point, and at the edge of the screen, less its margin, while the point is out of view.</summary>
    public required Pinned Pinned { get; init; }

    /// <summary>In seconds.</summary>
    public float ShowDuration { get; init; } = 1;

    /// <summary>Overrides call the base. The callback runs when the time is up, and never if the text is removed before.</summary>
    public virtual void Init(UITextManager uiTextManager, Camera? gameCamera, Vector3 worldPos, Action? onHideCallback)
    {
        Object.LocalScale = Vector3.One;
        Pinned.Camera = gameCamera;
        Pinned.Point = worldPos;
        Pinned.StaysInside = true;
        Pinned.Place();
        Group fade = Object.GetOrAdd<Group>();
        fade.Alpha = 0; // It is still in full where its last level ended while it showed.
        fade.Show(true);
        _hideTimer?.Dispose();
        _hideTimer = Runtime.Current.Timers.After(ShowDuration, () =>
        {
            onHideCallback?.Invoke();
            fade.Show(false).OnComplete(() => uiTextManager.RemoveUiText(this));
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
