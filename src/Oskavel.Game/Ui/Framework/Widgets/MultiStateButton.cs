using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Engine.Ui;

namespace Oskavel.Game.Ui.Framework.Widgets;

/// <summary>A button with a look for each of its states, numbered from 0.</summary>
public sealed class MultiStateButton : Button
{
    private int _state;

    /// <summary>What is seen in each state; null for a state without a look.</summary>
    public IReadOnlyList<SceneObject?> StatesRoots { get; set; } = [];

    public EventStream<int> OnState { get; } = new();

    public int State
    {
        get => _state;
        set
        {
            if (_state == value)
                return;

            _state = value;
            OnState.Raise(value);
            UpdateLook();
        }
    }

    /// <summary>Ignores 0, and a state that has no place in the list.</summary>
    public void SetState(int targetState)
    {
        if (targetState >= 1 && targetState < StatesRoots.Count)
            State = targetState;
    }

    protected override void OnStart() => UpdateLook();

    private void UpdateLook()
    {
        for (int i = 0; i < StatesRoots.Count; i++)
            StatesRoots[i]?.SetActive(i == _state);
    }
}
