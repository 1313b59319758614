using Oskavel.Desktop;
using Oskavel.Game;

return DesktopHost.Run(args, OskavelGame.Start, OskavelGame.Rehearse, OskavelGame.WaitToBegin, OskavelGame.WaitToEnd);
