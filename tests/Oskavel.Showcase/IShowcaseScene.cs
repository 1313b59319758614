using Oskavel.Engine.App;

namespace Oskavel.Showcase;

/// <summary>
/// One part of the engine, shown alone. A class that implements this is in the showcase automatically, and the tests play it
/// too: without a window, by taps and a stepped clock.
/// </summary>
public interface IShowcaseScene
{
    string Name { get; }

    /// <summary>Fills the empty scene that plays now, <c>runtime.World.Scene</c>.</summary>
    void Build(Runtime runtime);
}
