/*
 * Tells target objects that they are completed, for whichever controller the manager holds at the
 * time. Enabling subscribes to the controller, and Follow moves the inner subscriptions to each
 * new one. Disabling ends both.
 */
using Oskavel.Engine.Scenes;
using R3;

namespace Oskavel.Game.Features.NavMeshQuests.Views;

/// <summary>Lets the targets that are reached show it.</summary>
public sealed class NavMeshQuestMainView : Component
{
    private readonly CompositeDisposable _modelSubscriptions = new();
    [Peer] private NavMeshQuestManager _manager = null!;
    private IDisposable? _controllers;

    protected override void OnEnable() => _controllers = _manager.Controller.Subscribe(Follow);

    protected override void OnDisable()
    {
        _controllers?.Dispose();
        // Clear keeps the container usable for the next enabling; once disposed, it would dispose
        // new subscriptions at once.
        _modelSubscriptions.Clear();
    }

    private void Follow(NavMeshQuestController? controller)
    {
        _modelSubscriptions.Clear();
        if (controller == null)
            return;

        controller.Model.OnTargetCompletedAsObservable.Subscribe(record =>
        {
            // A record without an object is skipped here; the subscription below handles it if its
            // object is added later.
            if (controller.Targets.TryGetValue(record, out NavMeshQuestTarget? target))
                target.HandleCompletedState(completedAtStart: false);
        }).AddTo(_modelSubscriptions);
        controller.Targets.Added.Where(static added => added.Key.Reached)
            .Subscribe(static added => added.Value.HandleCompletedState(completedAtStart: true))
            .AddTo(_modelSubscriptions);
    }
}
