-- The Sky Is Out of Level
local s = GetID()

function s.isScale(card) return card:IsSetCard(0x1D6) and card:IsCanBeEffectTarget() end

function s.initial_effect(c)
  local scale
  c:RegisterEffect(Effect.Activation{
    category = CATEGORY_DESTROY | CATEGORY_TO_HAND,
    target = {
      can = function(_, p) return Duel.Has(s.isScale, p, LOCATION_PZONE) and #Duel.Find(Card.IsCanBeEffectTarget, p, LOCATION_ONFIELD, LOCATION_ONFIELD, c) > 1 end,
      act = function(e, p)
        scale = Duel.Select(SELECT_RETURN_TO_HAND, p, s.isScale, LOCATION_PZONE, 0):First()
        local rest = Duel.Find(Card.IsCanBeEffectTarget, p, LOCATION_ONFIELD, LOCATION_ONFIELD, Group.Of(c, scale))
        e:AddTargets(Group.Of(scale):Add(Duel.SelectFrom(p, rest, 1, 1, SELECT_DESTROY)))
      end,
    },
    operation = function(e)
      local isReturned = Duel.SendToHand(e:GetTargets():Filter(function(card) return card == scale end)) > 0
      if isReturned then Duel.Destroy(e:GetTargets():Filter(function(card) return card ~= scale end)) end
    end,
  })
end
