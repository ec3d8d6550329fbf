--[[message
Once a turn you may Normal Summon a monster of Level 4 or lower from your hand. It can attack at once.
You have one Normal Summon. Count before you choose.
Win before your turn ends.
]]
Debug.SetAIName("Quill")
Debug.ReloadFieldBegin(DUEL_ATTACK_FIRST_TURN, 5)
Debug.SetPlayerInfo(0, 1000, 0, 0)
Debug.SetPlayerInfo(1, 3200, 0, 0)

-- you
Debug.AddCard(201160, 0, 0, LOCATION_HAND, 0, POS_FACEDOWN_DEFENSE) -- Night Post Rider
Debug.AddCard(201040, 0, 0, LOCATION_HAND, 0, POS_FACEDOWN_DEFENSE) -- Lantern Moth
Debug.AddCard(201020, 0, 0, LOCATION_MZONE, 2, POS_FACEUP_ATTACK) -- Fogbound Heron

Debug.ReloadFieldEnd()
Debug.ShowHint("You have one Normal Summon. Count before you choose.")
aux.BeginPuzzle()

--[[
Solution:
Summon Night Post Rider, then attack with both monsters.
]]
-- > summon Night Post
-- > attack with Night Post
-- > attack with Fogbound
