namespace Oskavel.Game.Flow.Save;

/// <summary>A feature that keeps something with a saved level. It finds it again in <see cref="Sessions.Session.Saved"/>.</summary>
public interface ISavedWithLevel
{
    /// <summary>Writes its part of the record, with copies of all that may still change.</summary>
    void Export(SessionData record);
}
