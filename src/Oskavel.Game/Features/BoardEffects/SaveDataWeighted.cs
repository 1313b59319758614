using Oskavel.Game.Core.Collections;
using Oskavel.Game.Features.BoardEffects.Throwing;

namespace Oskavel.Game.Features.BoardEffects;

/// <summary>One of several layouts of effects that may be thrown onto the board.</summary>
public sealed class SaveDataWeighted : IThrownLayout, IWeighedIntElement
{
    public int Weight { get; set; }

    public bool LockScheme { get; set; }

    public SaveData? Data { get; set; }

    int IWeighedIntElement.GetWeight() => Weight;
}
