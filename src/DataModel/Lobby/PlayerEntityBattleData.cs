namespace RuvAzor.Data;

public class PlayerEntityBattleData : BaseBattleData;
