namespace Oskavel.Game.Ui.Framework.Targets;

/// <summary>Keeps the pointers to one kind of thing on the board.</summary>
public abstract class BaseTargetsUiLogic;
