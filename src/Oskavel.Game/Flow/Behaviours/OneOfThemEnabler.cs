using Oskavel.Engine.Scenes;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Numbers;

namespace Oskavel.Game.Flow.Behaviours;

/// <summary>Activates one of several objects, drawn by weight, each time it is enabled.</summary>
public sealed class OneOfThemEnabler : Component
{
    private int _prevIndex = -1;

    public IReadOnlyList<ObjectParam> ObjectParams { get; set; } = [];

    /// <summary>Never draws the same one twice in a row, unless there is only one.</summary>
    public bool DoNotUsePrevious { get; set; }

    protected override void OnEnable()
    {
        if (ObjectParams.Count == 0)
            return;

        int excluded = DoNotUsePrevious && ObjectParams.Count > 1 ? _prevIndex : -1;
        int[] weights = [.. ObjectParams.Select((entry, index) => index == excluded ? 0 : entry.Weight)];
        if (weights.Sum() < 1)
        {
            GameDebug.LogError($"OneOfThemEnabler on {Object.Name} ERROR. Weights sum is 0!!");
            return;
        }

        _prevIndex = MathExt.GetRandomWeightedItemIndex(weights);
        for (int i = 0; i < ObjectParams.Count; i++)
        {
            if (ObjectParams[i].Object is { IsDestroyed: false } thing)
                thing.SetActive(i == _prevIndex);
        }
    }

    public sealed record ObjectParam(SceneObject? Object, int Weight = 1);
}
