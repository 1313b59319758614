using Oskavel.Game.Ui.Framework.Targets;

namespace Oskavel.Game.Features.ClosedAreas;

/// <summary>A pointer to a tracked area.</summary>
public abstract class AreaPointerBase(TargetPointerBase.DisplayTypes displayType) : TargetPointerBase(displayType)
{
    public Area Area { get; private set; } = null!;

    /// <summary>Overrides call the base first.</summary>
    public virtual void Init(Area area) => Area = area;
}
