-- Ironronin Rummaging Oven
local s = GetID()

function s.turn(e)
  local oven = e:GetHandler()
  if e:IsRelated(oven) and oven:IsFaceup() then Duel.ChangePosition(oven, oven:IsAttackPos() and POS_FACEUP_DEFENSE or POS_FACEUP_ATTACK) end
end

function s.rummage(e, p)
  if e:IsRelated(e:GetHandler()) and Duel.ChangePosition(e:GetHandler(), POS_FACEUP_ATTACK) > 0 then aux.Search(p, aux.IsIronroninSpare) end
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger{event = {EVENT_NORMAL_SUMMONED, EVENT_SPECIAL_SUMMONED}, operation = s.turn})
  c:RegisterEffect(Effect.Ignition({
    desc = 1, count = 1, key = 1, condition = function() return c:IsDefensePos() end, operation = s.rummage,
  }, aux.Searches(aux.IsIronroninSpare)))
end
