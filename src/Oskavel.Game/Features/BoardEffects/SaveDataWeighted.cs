using Oskavel.Game.Core;

namespace Oskavel.Game.Features.BoardEffects;

/// <summary>One of several layouts of effects that may be thrown onto the board.</summary>
public sealed class SaveDataWeighted : IWeighedIntElement
{
    public int Weight { get; set; }

    /// <summary>Its cells keep their places to each other; otherwise each falls where there is room.</summary>
    public bool LockScheme { get; set; }

    public SaveData? Data { get; set; }

    int IWeighedIntElement.GetWeight() => Weight;
}
