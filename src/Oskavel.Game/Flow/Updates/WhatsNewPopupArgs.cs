/*
 * Carries the version and its line codes, in display order, from UpdatesManager to WhatsNewPopup.
 */
namespace Oskavel.Game.Flow.Updates;

public sealed record WhatsNewPopupArgs(string VersionName, IReadOnlyList<string> NewsLocalizationKeys);
