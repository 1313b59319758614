using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;

namespace Oskavel.Game.Ui.Framework.Screens;

/// <summary>Lies over the whole interface and blocks all touches as long as any caller requests it.</summary>
public sealed class InputBlocker : Component
{
    private int _calls;

    public required Group CanvasGroup { get; init; }

    public void Block() => Count(1);

    public void Unblock() => Count(-1);

    protected override void OnWake() => Count(0);

    private void Count(int change)
    {
        _calls += change;
        CanvasGroup.BlocksInput = _calls > 0;
    }
}
