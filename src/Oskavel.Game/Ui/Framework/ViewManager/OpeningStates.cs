namespace Oskavel.Game.Ui.Framework.ViewManager;

/// <summary>How far one opening of a view has come.</summary>
internal enum OpeningStates
{
    /// <summary>Asked for; others may still be in front.</summary>
    Waiting,

    Open,

    /// <summary>Somebody has closed it. Its answer stands from here on.</summary>
    Closing,

    Over,
}
