/*
 * Runs the game in the desktop host and returns its exit code.
 */
using Oskavel.Desktop;
using Oskavel.Game;

return DesktopHost.Run(args, OskavelGame.Start, OskavelGame.CheckContent, OskavelGame.Rehearse, OskavelGame.WaitToBegin, OskavelGame.WaitToEnd);
