using Oskavel.Engine.Scenes;
using Oskavel.Game.Core;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Save;
using Oskavel.Game.Ui.Framework.Popups;
using R3;

namespace Oskavel.Game.Flow.Updates;

/// <summary>Shows what is new, in the first run after an update.</summary>
public sealed class UpdatesManager : ToggleManagerBase<UpdatesManagerConfig>
{
    [Peer] private PopupManager _popupManager = null!;
    [Peer] private GameManager _gameManager = null!;

    /// <summary>Does nothing when the running version has no news.</summary>
    public void ShowWhatsNewPopup()
    {
        if (Config.GetNewsList(Migration.GetCurrentVersion()) is { } news)
            _popupManager.Open<WhatsNewPopup, WhatsNewPopupArgs>(new WhatsNewPopupArgs(news.VersionName, news.NewsLocalizationKeys));
    }

    protected override bool GetRemoteConfigEnableState(out int remoteState)
    {
        remoteState = QuendleExt.GetQuendleGameConfig().game_whats_new_enabled;
        return true;
    }

    protected override void OnManagerEnabled()
    {
        base.OnManagerEnabled();
        // Any earlier, the popup would open behind the loading screen.
        if (Migration.IsUpdated)
            _gameManager.IsGameLoaded.Where(static isLoaded => isLoaded).Take(1).Subscribe(_ => ShowWhatsNewPopup()).AddTo(_toggleCompositeDisposable);
    }
}
