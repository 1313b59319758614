/*
 * Ties the general popup button to PausePopup, adding nothing of its own.
 */
using Oskavel.Game.Ui.Framework.Widgets;

namespace Oskavel.Game.Ui.Screens;

public sealed class PauseButton : PopupButton<PausePopup>;
