-- Roast Chestnut Engine
local s = GetID()

local HEAT = 0x11DA

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_PHASE_BEGINS, range = LOCATION_MZONE, must = true, condition = aux.OwnPhase(PHASE_STANDBY),
    operation = function() if c:IsFaceup() then c:AddCounter(HEAT, 1) end end,
  })
  c:RegisterEffect(Effect.Ignition{
    desc = 1, count = 1, category = CATEGORY_DAMAGE,
    cost = {
      can = function() return c:GetCounter(HEAT) > 0 end,
      act = function(e)
        e:SetLabel(c:GetCounter(HEAT))
        c:RemoveCounter(HEAT, e:GetLabel())
      end,
    },
    operation = function(e, p) Duel.Damage(1 - p, 300 * e:GetLabel()) end,
  })
end
