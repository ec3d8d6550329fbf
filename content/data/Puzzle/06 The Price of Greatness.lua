--[[message
To Normal Summon a monster of Level 5 or 6 you Tribute one of your monsters; from Level 7 on, two.
The biggest monster is not always the biggest blow.
Win before your turn ends.
]]
Debug.SetAIName("Quill")
Debug.ReloadFieldBegin(DUEL_ATTACK_FIRST_TURN, 5)
Debug.SetPlayerInfo(0, 1000, 0, 0)
Debug.SetPlayerInfo(1, 2900, 0, 0)

-- you
Debug.AddCard(201240, 0, 0, LOCATION_HAND, 0, POS_FACEDOWN_DEFENSE) -- The King under the Causeway
Debug.AddCard(201180, 0, 0, LOCATION_HAND, 0, POS_FACEDOWN_DEFENSE) -- Bellfoundry Drake
Debug.AddCard(201280, 0, 0, LOCATION_MZONE, 2, POS_FACEUP_ATTACK) -- Candle Imp
Debug.AddCard(201040, 0, 0, LOCATION_MZONE, 1, POS_FACEUP_ATTACK) -- Lantern Moth

Debug.ReloadFieldEnd()
Debug.ShowHint("The biggest monster is not always the biggest blow.")
aux.BeginPuzzle()

--[[
Solution:
Tribute Candle Imp to summon Bellfoundry Drake.
Attack with both monsters.
]]
-- > summon Bellfoundry
-- > choose Candle Imp
-- > attack with Bellfoundry
-- > attack with Lantern Moth
