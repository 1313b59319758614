using Oskavel.Engine.Scenes;

namespace Oskavel.Engine.Ui;

/// <summary>Fades a node with its descendants, or lets touches through them.</summary>
public sealed class Group : Component
{
    public float Alpha
    {
        get;
        set
        {
            if (Replace(ref field, value))
                Redraw();
        }
    } = 1f;

    /// <summary>While false, what lies below this node takes no touches: they reach what lies beneath it.</summary>
    public bool BlocksInput { get; set; } = true;

    protected override void OnEnable() => Redraw();
    protected override void OnDisable() => Redraw();

    private void Redraw() => (Object as UiNode)?.Redraw();
}
