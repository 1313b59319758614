/*
 * Shows how much of one resource the followed session has, and registers with the UI manager as
 * the indicator for it. Through the interface it then answers which resource it counts, where it
 * stands and whether it is visible.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Core;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Ui.Framework;
using R3;

namespace Oskavel.Game.Ui.Screens.Hud.Counters;

/// <summary>Counts one resource of the level. Features find it here when they spend from it.</summary>
public sealed class ResourceIndicator : SessionFollower, IUIResourceIndicator
{
    public required SceneObject VisualRoot { get; init; }

    public SessionResourceTypes SessionResourceType { get; init; }

    public required Label CountLabel { get; init; }

    public Image? Image { get; init; }

    /// <summary>Shows only while there is something to count.</summary>
    public bool HidesEmpty { get; init; }

    public SessionResourceTypes GetResourceType() => SessionResourceType;

    public Vector3 GetUIWorldPos() => VisualRoot.Position;

    public bool IsActive() => VisualRoot.IsActive;

    protected override void OnStart()
    {
        if (ConfigAssets.Get<SessionResourceConfig>().GetSpriteForResource(SessionResourceType) is { } sprite)
            Image?.Sprite = sprite;
        base.OnStart();
        // Find with a null check lets the indicator work in a world that has no UI manager; it is
        // just not registered there.
        Runtime.Current.World.Find<UIManager>()?.RegisterResourceIndicator(this);
    }

    protected override void Follow(Session? session)
    {
        // Sets the state for a null session, which brings no count: hidden if HidesEmpty is set,
        // otherwise visible.
        VisualRoot.SetActive(!HidesEmpty);
        session?.GetResourceReactiveProperty(SessionResourceType).Subscribe(count =>
        {
            CountLabel.Text = $"{count}";
            VisualRoot.SetActive(count > 0 || !HidesEmpty);
        }).AddTo(_sessionCompositeDisposable);
    }
}
