using Oskavel.Engine.Scenes;

namespace Oskavel.Engine.Ui.Layout;

/// <summary>
/// Overrides the size that the node's content requests from the parent layout. Values that are not set are not overridden.
/// </summary>
public sealed class LayoutItem : Component
{
    private readonly float?[] _min = new float?[2];
    private readonly float?[] _preferred = new float?[2];
    private readonly float[] _flexible = new float[2];

    public float? MinWidth { get => _min[0]; set => Set(ref _min[0], value); }
    public float? MinHeight { get => _min[1]; set => Set(ref _min[1], value); }
    public float? PreferredWidth { get => _preferred[0]; set => Set(ref _preferred[0], value); }
    public float? PreferredHeight { get => _preferred[1]; set => Set(ref _preferred[1], value); }

    /// <summary>Its share of the room that is left over.</summary>
    public float FlexibleWidth { get => _flexible[0]; set => Set(ref _flexible[0], value); }
    public float FlexibleHeight { get => _flexible[1]; set => Set(ref _flexible[1], value); }

    /// <summary>The parent layout ignores the node.</summary>
    public bool IsIgnored
    {
        get;
        set => Set(ref field, value);
    }

    internal LayoutNeed Over(LayoutNeed need, int axis)
    {
        float preferred = _preferred[axis] ?? need.Preferred;
        float min = _min[axis] ?? MathF.Min(need.Min, preferred);
        return new LayoutNeed(min, MathF.Max(min, preferred), _flexible[axis]);
    }

    protected override void OnEnable() => Changed();
    protected override void OnDisable() => Changed();

    private void Set<T>(ref T field, T value)
    {
        if (Replace(ref field, value))
            Changed();
    }

    private void Changed() => (Object as UiNode)?.LayoutChanged();
}
