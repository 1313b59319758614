namespace Oskavel.Engine.Timing;

/// <summary>Something that moves once a frame at its fixed place in the frame's order.</summary>
public interface IFrameSystem
{
    void Step();
}
