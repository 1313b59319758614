namespace Oskavel.Engine.Timing;

/// <summary>A system that is stepped once a frame at its fixed place in the frame's order.</summary>
public interface IFrameSystem
{
    void Step();
}
