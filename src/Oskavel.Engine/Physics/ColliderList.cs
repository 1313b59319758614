namespace Oskavel.Engine.Physics;

/// <summary>All shapes that are switched on.</summary>
internal sealed class ColliderList : List<Collider>;
