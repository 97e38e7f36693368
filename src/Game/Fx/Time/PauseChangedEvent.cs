namespace OrvikClient.Fx;

public delegate void PauseChangedEvent(bool isPaused);
