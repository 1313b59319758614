using Oskavel.Game.Ui.Framework.Popups;

namespace Oskavel.Game.Ui.Screens.StartLevel;

/// <summary>
/// Offers to play a level. The result says how it was left: 0 by closing it, 1 into a new play, 2 into the saved one, 3 into
/// one that starts over, 4 into the saved one of a level that is won.
/// </summary>
public abstract class StartLevelPopupBase : PopupWithDataAndResult<StartLevelPopupArgs, int>;
