/*
 * Carries the two numbers that the fail popup prints.
 */
namespace Oskavel.Game.Ui.Screens;

public sealed record ResultFailPopupArgs(int CurScore, int TargetScore);
