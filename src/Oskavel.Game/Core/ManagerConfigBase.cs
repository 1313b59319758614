namespace Oskavel.Game.Core;

/// <summary>What authors set for a manager, read from <c>content/config/</c> (<see cref="ConfigAssets"/>).</summary>
public abstract class ManagerConfigBase;
