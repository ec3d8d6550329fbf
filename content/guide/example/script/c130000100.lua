-- Chalkling Dragon
local s = GetID()

function s.initial_effect(c)
  -- "When this card is Normal Summoned: you can make it gain 500 ATK until the end of this turn."
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_NORMAL_SUMMONED, canMiss = true,
    desc = 0, -- its name, in the column str1
    operation = function(e)
      local dragon = e:GetHandler()
      if e:IsRelated(dragon) then aux.Change(dragon, EFFECT_ADD_ATTACK, 500) end -- ends with the turn
    end,
  })
end
