using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;

namespace Oskavel.Engine.Ui;

/// <summary>
/// What the rest of the game asks of the interface as a whole. The game's own input receives each event before the interface
/// acts on it, so both questions can be asked at a press and at its release, before any click.
/// </summary>
public static class Interface
{
    internal static InterfaceSystem System => Runtime.Current.Static<InterfaceSystem>();

    /// <summary>Something at this point of the screen takes touches, on one of these layers.</summary>
    public static bool IsOver(Vector2 screen, ulong layers = Layers.All) => System.Hits.At(screen, layers) != null;

    /// <summary>Something under this pointer takes touches, on one of these layers.</summary>
    public static bool IsOver(int pointer, ulong layers = Layers.All) =>
        IsOver(Runtime.Current.Input.PositionOf(pointer), layers);

    /// <summary>The press that this pointer holds began on the interface, so the game should ignore it.</summary>
    public static bool BeganOnInterface(int pointer) => System.Pointers.BeganOnInterface(pointer);

    /// <summary>
    /// A press here would come too soon after something has changed under the finger. It is ignored, by the interface and by the game.
    /// </summary>
    public static bool IsMeantForAnother(Vector2 press) => System.Pointers.IsMeantForAnother(press);
}
