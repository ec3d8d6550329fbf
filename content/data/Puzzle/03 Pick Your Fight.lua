--[[message
When two monsters in Attack Position battle, the one with less ATK is destroyed, and its owner loses the difference in life points.
Only one of your monsters can win that battle.
Win before your turn ends.
]]
Debug.SetAIName("Quill")
Debug.ReloadFieldBegin(DUEL_ATTACK_FIRST_TURN, 5)
Debug.SetPlayerInfo(0, 1000, 0, 0)
Debug.SetPlayerInfo(1, 1800, 0, 0)

-- you
Debug.AddCard(201180, 0, 0, LOCATION_MZONE, 2, POS_FACEUP_ATTACK) -- Bellfoundry Drake
Debug.AddCard(201020, 0, 0, LOCATION_MZONE, 1, POS_FACEUP_ATTACK) -- Fogbound Heron

-- your opponent
Debug.AddCard(201320, 1, 1, LOCATION_MZONE, 2, POS_FACEUP_ATTACK) -- Reed Piper

Debug.ReloadFieldEnd()
Debug.ShowHint("Only one of your monsters can win that battle.")
aux.BeginPuzzle()

--[[
Solution:
Attack Reed Piper with Bellfoundry Drake.
Attack directly with Fogbound Heron.
]]
-- > attack with Bellfoundry
-- > attack with Fogbound
