using Oskavel.Engine.Numerics;
using Oskavel.Engine.Ui;
using Oskavel.Game.Core;

namespace Oskavel.Game.DevTools.Menu.Widgets;

/// <summary>A row that goes on to its next state with every click, and from the last to the first.</summary>
public sealed class DevMenuToggleButton : Button
{
    private readonly List<DevMenuToggleButtonStateItem> _items = [];
    private Action<int>? _clickAction;

    public int State { get; private set; }

    /// <summary>Replaces the states. A first state that does not exist means the nearest that does.</summary>
    public void SetData(IReadOnlyList<StateData> statesData, int initState)
    {
        _items.ForEach(item => item.Object.Destroy());
        _items.Clear();
        _items.AddRange(statesData.Select(data => DevMenuToggleButtonStateItem.Create(Node, data)));
        Show(initState);
    }

    /// <summary>Sets what a click calls with the new state.</summary>
    public void SetAction(Action<int>? clickAction) => _clickAction = clickAction;

    /// <summary>Shows a state without calling the action.</summary>
    public void SetState(int targetState)
    {
        if (targetState == State)
            return;
        Show(targetState);
        GameDebug.Log(_items[State].Text);
    }

    public override void Click()
    {
        if (!IsInteractable || !IsOn)
            return;
        SetState((State + 1) % _items.Count);
        _clickAction?.Invoke(State);
        base.Click();
    }

    internal static DevMenuToggleButton Create(UiNode parent, IReadOnlyList<StateData> statesData, int initState)
    {
        var toggle = parent.AddChild(statesData[^1].Label).AsColumn().Add<DevMenuToggleButton>();
        toggle.SetData(statesData, initState);
        return toggle;
    }

    private void Show(int state)
    {
        State = Math.Clamp(state, 0, _items.Count - 1);
        foreach ((int index, DevMenuToggleButtonStateItem item) in _items.Index())
            item.Object.SetActive(index == State);
    }

    /// <param name="StateType">The look at the row's right end: <see cref="Off"/>, <see cref="On"/> or <see cref="CustomText"/>.</param>
    /// <param name="StateText">What the look <see cref="CustomText"/> shows.</param>
    public sealed record StateData(string Label, int StateType = StateData.Off, string? StateText = null)
    {
        public const int Off = 0;
        public const int On = 1;
        public const int CustomText = 3;

        /// <summary>Tints the row.</summary>
        public Color ButtonColor { get; init; } = Color.White;
    }
}
