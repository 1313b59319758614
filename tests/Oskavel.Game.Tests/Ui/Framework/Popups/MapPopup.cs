namespace Oskavel.Game.Tests.Ui.Framework.Popups;

/// <summary>Another one of the same kind.</summary>
public sealed class MapPopup : NotePopup;
